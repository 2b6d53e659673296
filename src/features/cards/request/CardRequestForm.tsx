import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { useContext } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { AgreementDialog, AndAgreement } from '../../../ui/controls/AgreementDialog'
import { SubmitButton } from '../../../ui/controls/SubmitButton'
import { BirthDateField } from '../../../ui/forms/BirthDateField'
import { CheckboxField } from '../../../ui/forms/CheckboxField'
import { Form } from '../../../ui/forms/Form'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { IdentityNumberField } from '../../identity/IdentityNumberField'
import { addressLines } from './addressLines'
import type { CardRequest } from './useCardRequest'

const confirmKey = 'confirmSocialSecurityNumber'

/** Asks for the details that the card's issuer needs. */
export function CardRequestForm({ agreement, form }: Pick<CardRequest, 'agreement' | 'form'>) {
  const { address } = useContext(UserContext)
  const { countryCode } = address
  const isRepeated = form.values.confirmSocialSecurityNumber !== ''
  return (
    <>
      <Form
        form={form}
        actions={
          <SubmitButton>
            <FormattedMessage id="Request_Card" />
          </SubmitButton>
        }
      >
        <Typography>
          <FormattedMessage id="Debit_Card_Request_Pretext" />
        </Typography>
        <BirthDateField {...form.field('dateOfBirth', { checkOnLeave: true })} />
        <IdentityNumberField
          {...form.field('socialSecurityNumber', {
            checkOnLeave: true,
            decides: isRepeated ? [confirmKey] : [],
          })}
          label="Social_Security_Number"
          countryCode="US"
        />
        <IdentityNumberField
          {...form.field(confirmKey, {
            checkOnLeave: true,
            errorKeys: [confirmKey, 'unavailableFeature', 'addressError', 'serverError'],
          })}
          label="Confirm_Social_Security_Number"
          countryCode="US"
        />
        <CheckboxField
          {...form.field('addressConfirmed', { decides: ['addressConfirmed'] })}
          label={
            <>
              <FormattedMessage id="Confirm_Your_Address" />
              {addressLines(address).map(
                (line) =>
                  line && (
                    <Box key={line} component="span" sx={{ display: 'block', typography: 'body2' }}>
                      {line}
                    </Box>
                  ),
              )}
            </>
          }
        />
        <Typography variant="body2" sx={{ color: 'text.secondary' }}>
          <FormattedMessage id="If_Incorrect_Address" />
        </Typography>
      </Form>
      <AgreementDialog
        {...agreement}
        countryCode={countryCode}
        further={
          <AndAgreement
            path={expressRouteReverse('/legal/:countryCode/cardholder-agreement', { countryCode })}
            textId="global.Debit_Card_Cardholder_Agreement"
          />
        }
      />
    </>
  )
}
