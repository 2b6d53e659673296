/*
 * Lets the user pick a place and then creates the deposit or withdrawal. `PlaceSearch` writes the
 * place into `partnerReference` of the form from `useCashCall`, and the callback given to that
 * hook checks the details. There is no form element, so the Next button calls `submit` itself, and
 * errors open a dialog.
 */
import { useContext } from 'react'
import { PARTNER_TYPE } from '../../../../contract/enumerations'
import { oneKeyError } from '../../../../contract/ValidatedError'
import { UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { MessageDialog } from '../../../ui/controls/MessageDialog'
import { StepperBackButton } from '../../../ui/controls/StepperBackButton'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { StepFrame } from '../../../ui/pages/flow/StepFrame'
import { useLocation } from '../../../ui/pages/router'
import { PlaceSearch } from '../../partners/places/PlaceSearch'
import type { DetailsStepProps } from './MethodDetailsStep'
import { useChoicePath } from './ReturnToChoice'
import { useCashCall } from './useCashCall'

/** Asks at which of the partner's counters the user hands in or gets the cash. */
export default function PlaceStep({ flow }: DetailsStepProps) {
  const [, navigate] = useLocation()
  const choicePath = useChoicePath(flow)
  const user = useContext(UserContext)
  // The callback answers with either an error or a value. The value is empty for partners that
  // need nothing but the place.
  const form = useCashCall(flow, async ({ partner, partnerReference }) => {
    if (partnerReference === null) return { error: oneKeyError('partnerReference', 'any.required') }
    if (partner !== PARTNER_TYPE.BTS) return { error: null, value: {} }
    // A BTS order also contains the user's name and address, which this step doesn't ask for. They
    // are checked here, so a profile without a city, for example, gives an error at
    // `sender.address.senderCity`. Other partners don't load this module.
    const { btsSalvOrderOf, validateBtsSalvOrder } = await import('./bts/btsOrders')
    return validateBtsSalvOrder(btsSalvOrderOf(user))
  })
  const { partner, partnerReference } = form.values
  // The dialog is open as long as this text is not empty, so `clearErrors` is also what closes it.
  const errorText = form.generalErrorText()
  return (
    <StepFrame
      previous={<StepperBackButton onClick={() => navigate(choicePath, { replace: true })} />}
      next={
        <StepperNextButton onClick={() => void form.submit()}>
          <FormattedMessage id={flow.texts.begin} />
        </StepperNextButton>
      }
    >
      <PlaceSearch
        businessLabel={flow.texts.business}
        partner={partner ?? 0}
        value={partnerReference}
        onChange={(place) => form.setValues({ partnerReference: place })}
      />
      <MessageDialog
        open={Boolean(errorText)}
        titleId="global.Transaction Failure"
        text={errorText}
        closesBeside
        onBack={form.clearErrors}
        actions={
          <Button autoFocus onClick={form.clearErrors}>
            <FormattedMessage id="global.OK" />
          </Button>
        }
      />
    </StepFrame>
  )
}
