import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { CenteredSpinner } from '../../ui/controls/CenteredSpinner'
import { StepperBackButton } from '../../ui/controls/StepperBackButton'
import { StepperNextButton } from '../../ui/controls/StepperNextButton'
import { StepFrame } from '../../ui/pages/flow/StepFrame'
import { Redirect } from '../../ui/pages/router'
import { useBillers } from './BillersProvider'
import { MexicanBillForm } from './MexicanBillForm'
import { USBillForm } from './USBillForm'
import { useVendor } from './useVendor'

const formId = 'wallet-pay-bills'

/** Asks for the amount and for the details that the company needs, then creates the payment. */
export function VendorStep() {
  const { state } = useBillers()
  const { products, usVendor } = useVendor()
  if (state === 'loading') {
    return (
      <StepFrame>
        <CenteredSpinner />
      </StepFrame>
    )
  }
  // The list of companies also shows when loading has failed.
  if (!usVendor && products.length === 0) return <Redirect replace to="/wallet/pay-bills/general" />
  return (
    <StepFrame
      previous={<StepperBackButton />}
      next={
        <StepperNextButton type="submit" form={formId}>
          <FormattedMessage id="Submit_And_Continue" />
        </StepperNextButton>
      }
    >
      {usVendor ? (
        <USBillForm id={formId} vendor={usVendor} />
      ) : (
        <MexicanBillForm id={formId} products={products} />
      )}
    </StepFrame>
  )
}
