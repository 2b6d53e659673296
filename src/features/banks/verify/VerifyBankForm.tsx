import Box from '@mui/material/Box'
import Card from '@mui/material/Card'
import Typography from '@mui/material/Typography'
import { useContext } from 'react'
import type { UserBank } from '../../../../contract/records'
import { EventsContext, UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { SubmitButton } from '../../../ui/controls/SubmitButton'
import { CurrencyTextField } from '../../../ui/forms/CurrencyTextField'
import { Form } from '../../../ui/forms/Form'
import { useForm } from '../../../ui/forms/useForm'
import { useLeftForm } from '../../../ui/forms/useLeftForm'
import type { Path } from '../../../ui/pages/Path'
import { useSubmitting } from '../../../ui/pages/VisitContext'
import { LinkedAccountItem } from '../LinkedAccountItem'
import { linkedAccountKinds } from '../linkedAccountKinds'
import { type VerifyRequest, verifyBank } from './verifyBank'

const noDeposits = { deposit1: '', deposit2: '' }

interface Props {
  readonly bank: UserBank
  /** The page that Cancel opens. */
  readonly pageAfter: Path
}

/**
 * Asks for the amounts of the two trial deposits. The success page opens as soon as the bank's record says that the
 * bank is linked.
 */
export function VerifyBankForm({ bank, pageAfter }: Props) {
  const events = useContext(EventsContext)
  const { id: userId } = useContext(UserContext)

  const form = useForm<typeof noDeposits, VerifyRequest>({
    name: 'wallet.account.verify',
    values: useLeftForm(noDeposits),
    validate: async ({ deposit1, deposit2 }) =>
      (await import('./bankVerifySchema')).validateWalletAccountVerify({
        accountId: bank.id,
        userId,
        verifyAmount1: Number.parseFloat(deposit1),
        verifyAmount2: Number.parseFloat(deposit2),
      }),
    submit: async (amounts, requestID) => {
      const outcome = await verifyBank(amounts, requestID)
      if (outcome.kind === 'done') events.next({ name: 'wallet.banks.verify.success', data: outcome.value })
      return outcome
    },
  })
  // The host doesn't say which of the two amounts is wrong, so no error is shown at a single field.
  const amountField = (name: keyof typeof noDeposits) => ({
    ...form.field(name, { errorKeys: [] }),
    currencyCode: 'USD',
  })
  return (
    <Form
      form={form}
      actions={
        <Box sx={{ display: 'flex', flexWrap: 'wrap', gap: 1.5, '& > *': { flex: '1 1 8.5rem' } }}>
          <ButtonLink disabled={useSubmitting()} replace size="large" to={pageAfter} variant="outlined">
            <FormattedMessage id="global.Cancel" />
          </ButtonLink>
          <SubmitButton />
        </Box>
      }
    >
      <Card>
        <LinkedAccountItem account={bank} kind={linkedAccountKinds.banks} />
      </Card>
      <Typography>
        <FormattedMessage id="global.Bank_Account_Verification_Instructions" />
      </Typography>
      <CurrencyTextField {...amountField('deposit1')} label="Trial_Deposit_1" />
      <CurrencyTextField {...amountField('deposit2')} id="deposit2" label="Trial_Deposit_2" />
    </Form>
  )
}
