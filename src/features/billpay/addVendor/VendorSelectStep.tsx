import { useContext } from 'react'
import { oneKeyError } from '../../../../contract/ValidatedError'
import { UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { BillsIcon } from '../../../ui/controls/icons'
import { StepperBackButton } from '../../../ui/controls/StepperBackButton'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { Form } from '../../../ui/forms/Form'
import { RadioGroupField } from '../../../ui/forms/RadioGroupField'
import { useForm } from '../../../ui/forms/useForm'
import { StepFrame } from '../../../ui/pages/flow/StepFrame'
import { Redirect } from '../../../ui/pages/router'
import { pageWalletPayBillsAddVendorRoute, pageWalletPayBillsAddVendorSuccessRoute } from '../payBillsPages'
import { type FoundBillers, NewVendorInput } from './NewVendorInput'
import { useShowAdded } from './useShowAdded'
import { type AddRequest, addVendor } from './vendorCalls'

const formId = 'vendor-select'

/** Shows what the search has found. After a reload the results are gone, so the search opens again. */
export function VendorSelectStep() {
  const { found } = useContext(NewVendorInput).get().values
  return found ? <VendorChoice {...found} /> : <Redirect replace to={pageWalletPayBillsAddVendorRoute} />
}

function VendorChoice({ accountNumber, billers }: FoundBillers) {
  const { id: userID } = useContext(UserContext)
  const showAdded = useShowAdded(pageWalletPayBillsAddVendorSuccessRoute)

  const form = useForm<{ readonly billerID: string }, AddRequest>({
    name: 'wallet.pay-bills',
    values: { billerID: '' },
    validate: async ({ billerID }) => {
      const { validateAdd } = await import('./vendorSchemas')
      const biller = billers.find(({ rpps_biller_id: id }) => id === billerID)
      if (!biller) return { error: oneKeyError('noVendorSelected') }
      return validateAdd({ billerAccountNo: accountNumber, billerID, billerName: biller.biller_name, userID })
    },
    submit: async (vendor, requestID) => {
      const outcome = await addVendor(vendor, requestID)
      if (outcome.kind !== 'done') return outcome
      showAdded(outcome.value)
      return undefined
    },
  })

  return (
    <StepFrame
      previous={<StepperBackButton />}
      next={
        <StepperNextButton type="submit" form={formId}>
          <FormattedMessage id="Submit_And_Continue" />
        </StepperNextButton>
      }
    >
      <Form form={form} id={formId}>
        <RadioGroupField
          {...form.field('billerID', { errorKeys: ['noVendorSelected'] })}
          label="Select_Vendor_To_Add"
          options={billers.map((biller) => ({
            value: biller.rpps_biller_id,
            label: biller.biller_name,
            detail: [biller.biller_city, biller.biller_state].filter(Boolean).join(', '),
            picture: <BillsIcon />,
          }))}
        />
      </Form>
    </StepFrame>
  )
}
