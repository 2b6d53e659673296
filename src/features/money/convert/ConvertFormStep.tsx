import Box from '@mui/material/Box'
import { useContext } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { CurrencyTextField } from '../../../ui/forms/CurrencyTextField'
import { Form } from '../../../ui/forms/Form'
import { useStepInput } from '../../../ui/forms/InputContext'
import { amountErrorKeys } from '../../../ui/forms/validationErrors'
import { StepFrame } from '../../../ui/pages/flow/StepFrame'
import { AvailableBalance, availableIn } from '../../accounts/balances/AvailableBalance'
import { CurrencySelectField } from '../../accounts/balances/CurrencySelectField'
import { OwnAccountRow } from '../../accounts/receipt/AccountRow'
import { useMoneyCall } from '../flow/useMoneyCall'
import { ConvertInput } from './ConvertInput'
import { cancelConversion, initiateConversion } from './convertCalls'

const formId = 'wallet-convert'
/** Errors that depend on several fields. */
const decides = ['duplicateCurrencies', 'fundsUnavailable']

export function ConvertFormStep() {
  const user = useContext(UserContext)
  const input = useStepInput(ConvertInput)
  const account = user.accounts.find(({ accountID }) => accountID === input.get().values.accountID)
  const form = useMoneyCall({
    name: 'wallet.convert',
    action: 'initiate',
    values: input,
    validate: async ({ amount, ...conversion }) => {
      const { validateConvert } = await import('./validateConvert')
      return validateConvert(
        { ...conversion, amount: Number(amount), userId: user.id },
        availableIn(account, conversion.fromCurrencyCode),
      )
    },
    send: initiateConversion,
    callOff: cancelConversion,
  })
  const { fromCurrencyCode, toCurrencyCode } = form.values
  return (
    <StepFrame next={<StepperNextButton type="submit" form={formId} />}>
      <Form form={form} id={formId}>
        <OwnAccountRow accountID={input.get().values.accountID} isPaidIn={false} />
        <CurrencySelectField
          {...form.field('fromCurrencyCode', { decides })}
          id="convert-initiate-from-currency-select"
          label="global.From_Currency"
          helperText={<AvailableBalance account={account} currencyCode={fromCurrencyCode} />}
        />
        <CurrencySelectField
          {...form.field('toCurrencyCode', {
            errorKeys: ['toCurrencyCode', 'duplicateCurrencies', 'invalidToCurrency'],
            decides,
          })}
          id="convert-initiate-to-currency-select"
          label="global.To_Currency"
          helperText={<AvailableBalance account={account} currencyCode={toCurrencyCode} />}
        />
        {/* The space separates the amount from the balance above, which belongs to another field. */}
        <Box sx={{ mt: 1.5 }}>
          <CurrencyTextField
            {...form.field('amount', { errorKeys: amountErrorKeys, decides })}
            autoFocus
            currencyCode={fromCurrencyCode}
            hideCurrencyCode
            isLarge
          />
        </Box>
      </Form>
    </StepFrame>
  )
}
