/*
 * Collects an amount and a method, then opens the details route, whose URL carries the chosen
 * `subType` and `partner`. The methods come from `cashMethods`, narrowed by edition, direction and
 * currency, and are grouped by `choice` into one component per group. Edits stay in this step's
 * own store, which starts with the values of the shared `CashInput`; submitting copies them back
 * there.
 */
import Box from '@mui/material/Box'
import { type ComponentType, useContext, useState } from 'react'
import { MetadataContext, UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { CenteredErrorMessage } from '../../../ui/controls/CenteredErrorMessage'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { CurrencyTextField } from '../../../ui/forms/CurrencyTextField'
import { Form } from '../../../ui/forms/Form'
import { FormStore } from '../../../ui/forms/FormStore'
import type { Label } from '../../../ui/forms/TextField'
import { type Form as FormModel, useForm } from '../../../ui/forms/useForm'
import { amountErrorKeys } from '../../../ui/forms/validationErrors'
import { StepFrame } from '../../../ui/pages/flow/StepFrame'
import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { Redirect, useLocation } from '../../../ui/pages/router'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { AvailableBalance } from '../../accounts/balances/AvailableBalance'
import { OwnAccountRow } from '../../accounts/receipt/AccountRow'
import { SwapAccountDialog } from '../../accounts/SwapAccountDialog'
import { LinkBankButton } from '../../banks/LinkBankButton'
import { CashInput, type CashValues } from './CashInput'
import type { CashFlow } from './cashFlows'
import { type CashMethod, cashMethodAt, cashMethodsFor } from './cashMethods'
import { LinkedBankChoice, useLinkedBanks } from './LinkedBankChoice'
import { MexicanBankChoice, mexicanBankRoute } from './MexicanBankChoice'
import { PartnerChoice } from './PartnerChoice'

/**
 * `methods` holds just those whose `choice` belongs to the component, so it has at least one
 * entry.
 */
export interface MethodChoiceProps {
  readonly form: FormModel<CashValues>
  readonly label: Label
  readonly methods: readonly CashMethod[]
}

/**
 * The `Record` type makes the compiler ask for a component as soon as `CashMethod` gets a new
 * `choice`.
 */
const choices: Readonly<Record<CashMethod['choice'], ComponentType<MethodChoiceProps>>> = {
  linkedBank: LinkedBankChoice,
  mexicanBank: MexicanBankChoice,
  partner: PartnerChoice,
}

const formId = 'wallet-cash'

interface Props {
  readonly flow: CashFlow
}

/** Asks for the amount and the method of a deposit or withdrawal. */
export function MethodStep({ flow }: Props) {
  const { currencyCode = '' } = useRouteParams()
  const [, navigate] = useLocation()
  const user = useContext(UserContext)

  // This form needs a store of its own. In the shared one, its submit would replace the `requestID` of a request whose
  // answer was lost.
  const sent = useContext(CashInput)
  // The state keeps one store for as long as the step is mounted. It also takes over the shared
  // errors, because a request refused in the details step leads back here, and its errors must
  // appear beside the amount or the method.
  const [store] = useState(() => {
    const { validationErrors, values } = sent.get()
    const own = new FormStore(values)
    own.refuse(validationErrors)
    return own
  })
  const offered = cashMethodsFor(useContext(MetadataContext), flow.direction, currencyCode)
  // A URL can choose a method that is not offered.
  const [{ partner, subType }] = useState(() => store.get().values)
  // `cashMethodAt` expects strings, as in a URL. A missing partner becomes an empty string and
  // counts as 0. A `subType` of null becomes 'null', which converts to NaN and matches no method.
  const named = cashMethodAt(flow.direction, {
    currencyCode,
    partner: `${partner ?? ''}`,
    subType: `${subType}`,
  })
  // `cashMethodsFor` leaves hidden methods out. Without this line, a user who returns from the
  // details of a hidden method would not find it here. It is judged by the values at the start, so
  // the list doesn't change while the user chooses.
  const methods = named?.isHidden ? [named] : offered
  const isByBank = methods.every(({ choice }) => choice === 'linkedBank')
  const { canBeUsed, isMissing } = useLinkedBanks()
  const form = useForm({
    name: flow.name,
    values: store,
    canBeLeft: true,
    validate: async (values) => {
      const { validateCash } = await import('./validateCash')
      return validateCash(flow.direction, values, currencyCode, user)
    },
    submit: async (chosen) => {
      // Without the reset, `DetailsForm` could open with the question for a reason that an earlier
      // attempt raised.
      sent.setValues({ ...store.get().values, needsTransactionReason: false })
      // The old errors must be gone before the navigation. `MethodDetailsStep` returns to this
      // step as long as the shared store has an error about the amount or the method, so the user
      // could not get past it.
      sent.setErrors([])
      const route = `${flow.base}/currency/:currencyCode/details/type/:subType/:partner?` as const
      navigate(
        expressRouteReverse(route, { currencyCode, subType: chosen.subType, partner: chosen.partner ?? '' }),
        { replace: true },
      )
      return undefined
    },
  })

  // This check has to come first: `every` is true for an empty array, so without it a currency
  // with no methods would reach the redirect below.
  if (methods.length === 0) {
    return (
      <StepFrame>
        <CenteredErrorMessage errorId="global.Feature_Currently_Unavailable" />
      </StepFrame>
    )
  }
  if (methods.every(({ choice }) => choice === 'mexicanBank')) {
    return <Redirect replace to={mexicanBankRoute} />
  }
  if (isByBank && isMissing) {
    return (
      <StepFrame>
        <LinkBankButton />
      </StepFrame>
    )
  }
  // Next is left out if a bank is the only way and none can be used. If a partner is offered too,
  // it stays, even when each bank still has to be verified.
  return (
    <StepFrame next={(canBeUsed || !isByBank) && <StepperNextButton type="submit" form={formId} />}>
      <Form form={form} id={formId}>
        <OwnAccountRow accountID={user.activeAccount.accountID} isPaidIn={flow.direction === 'deposit'} />
        <CurrencyTextField
          {...form.field('amount', {
            errorKeys: [...amountErrorKeys, 'thirdPartyAmountMismatch'],
            decides: ['fundsUnavailable'],
          })}
          autoFocus
          currencyCode={currencyCode}
          hideCurrencyCode
          isLarge
          label={flow.texts.amount}
          helperText={
            flow.direction === 'withdraw' && (
              <AvailableBalance account={user.activeAccount} currencyCode={currencyCode} />
            )
          }
        />
        {[...new Set(methods.map(({ choice }) => choice))].map((choice, index) => {
          // The set keeps the order in which each `choice` first occurs. Methods with the choices
          // linkedBank, partner, partner thus give two components: the banks first, then one
          // `PartnerChoice` with both partners.
          const Choice = choices[choice]
          return (
            <Choice
              key={choice}
              form={form}
              label={
                // Visible only above the first choice, but screen readers read it with each.
                <Box component="span" sx={index > 0 ? { position: 'absolute', clipPath: 'inset(50%)' } : {}}>
                  <FormattedMessage id={flow.texts.choice} />
                </Box>
              }
              methods={methods.filter((method) => method.choice === choice)}
            />
          )
        })}
      </Form>
      <SwapAccountDialog
        open={user.activeAccount.isDebit}
        dialogTitle="Switch_to_Cash_Account"
        dialogBody="Switch_to_Cash_Body"
      />
    </StepFrame>
  )
}
