import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { AddressSubdivisionSelectField } from '../../../ui/addresses/AddressSubdivisionSelectField'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { InfoButton } from '../../../ui/controls/InfoButton'
import { LinkText } from '../../../ui/controls/LinkText'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import { StepperBackButton } from '../../../ui/controls/StepperBackButton'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { Form } from '../../../ui/forms/Form'
import { TextField } from '../../../ui/forms/TextField'
import { StepFrame } from '../../../ui/pages/flow/StepFrame'
import { pageWalletPayBillsAddPayByCheckVendorRoute } from '../payBillsPages'
import { useVendorSearch } from './useVendorSearch'
import { VendorTextField } from './VendorTextField'

const formId = 'vendor-search'

/** Asks for the details on the bill of a US company, and searches for the company. */
export function VendorSearchStep() {
  const { form, hasMissed, isNotFound } = useVendorSearch()
  if (isNotFound) {
    return (
      <StepFrame previous={<StepperBackButton />}>
        <MessagePanel
          actions={
            <ButtonLink to={pageWalletPayBillsAddPayByCheckVendorRoute} variant="contained">
              <FormattedMessage id="global.Vendor.Add.PayByCheckLink" />
            </ButtonLink>
          }
        >
          <FormattedMessage id="global.Vendor.Add.VendorNotFoundErr" />
          <Typography sx={{ mt: 1 }}>
            <FormattedMessage id="global.Vendor.Add.PayByCheckLabel" />
          </Typography>
        </MessagePanel>
      </StepFrame>
    )
  }
  return (
    <StepFrame
      previous={<StepperBackButton />}
      next={
        <StepperNextButton type="submit" form={formId}>
          <FormattedMessage id="Add_Vendor" />
        </StepperNextButton>
      }
    >
      <Form form={form} id={formId}>
        <TextField
          {...form.field('vendorName')}
          autoComplete="off"
          helperText={hasMissed && <FormattedMessage id="Vendor_Name_As_Billed" />}
          label="Vendor_Name"
          maxLength={128}
          endAdornment={
            <InfoButton>
              <Typography sx={{ mb: 1 }}>
                <FormattedMessage id="Vendor_Name_As_Billed" />
              </Typography>
              <FormattedMessage id="Vendor.Add.Tooltip.Message" />
            </InfoButton>
          }
        />
        <AddressSubdivisionSelectField
          {...form.field('vendorState', { errorKeys: ['vendorState', 'vendorStateErr'] })}
          countryCode="US"
          label="Vendor_State"
        />
        <VendorTextField
          {...form.field('vendorAccountNumber', { checkOnLeave: true })}
          name="vendorAccountNumber"
          label="global.Account Number"
        />
      </Form>
      {hasMissed ? (
        <Box sx={{ mt: 3 }}>
          <Typography component="p" variant="h6">
            <FormattedMessage id="global.Vendor.Add.VendorNotFoundErr" />
          </Typography>
          <Typography sx={{ mb: 1.5 }}>
            <FormattedMessage id="Vendor.payByCheck.Question" />
          </Typography>
          <ButtonLink
            fullWidth
            size="large"
            to={pageWalletPayBillsAddPayByCheckVendorRoute}
            variant="outlined"
          >
            <FormattedMessage id="global.Vendor.Add.PayByCheckLink" />
          </ButtonLink>
        </Box>
      ) : (
        <Typography sx={{ mt: 2 }}>
          <FormattedMessage id="Vendor.payByCheck.Question" />{' '}
          <LinkText to={pageWalletPayBillsAddPayByCheckVendorRoute} sx={{ fontWeight: 700 }}>
            <FormattedMessage id="Vendor.Add.PayByCheckLink" />
          </LinkText>
        </Typography>
      )}
    </StepFrame>
  )
}
