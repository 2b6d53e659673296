import { useContext } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { AddressSubdivisionSelectField } from '../../../ui/addresses/AddressSubdivisionSelectField'
import { AuthorizationDialog } from '../../../ui/controls/AuthorizationDialog'
import { StepperBackButton } from '../../../ui/controls/StepperBackButton'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { DigitsField } from '../../../ui/forms/DigitsField'
import { Form } from '../../../ui/forms/Form'
import { useStepInput } from '../../../ui/forms/InputContext'
import { TextField } from '../../../ui/forms/TextField'
import { useAgreedForm } from '../../../ui/forms/useAgreedForm'
import { StepFrame } from '../../../ui/pages/flow/StepFrame'
import { pageWalletPayBillsAddPayByCheckVendorSuccessRoute } from '../payBillsPages'
import { NewVendorInput, type NewVendorValues } from './NewVendorInput'
import { useShowAdded } from './useShowAdded'
import { VendorTextField } from './VendorTextField'
import { addCheckVendor, type CheckVendorRequest } from './vendorCalls'

const formId = 'check-vendor'
const accountErrorKeys = [
  'vendorAccountNumber',
  'duplicatePaperVendor',
  'userUnverified',
  'userInvalidAddress',
]
const checkOnLeave = { checkOnLeave: true }

/** Asks for the details of a company that is paid by check, and saves it after the user has agreed. */
export function CheckVendorStep() {
  const { id: userId } = useContext(UserContext)
  const showAdded = useShowAdded(pageWalletPayBillsAddPayByCheckVendorSuccessRoute)
  const { agreement, form } = useAgreedForm<NewVendorValues, CheckVendorRequest>({
    name: 'wallet.pay-bills.add-pay-by-check-vendor',
    values: useStepInput(NewVendorInput),
    validate: async (values) => (await import('./vendorSchemas')).validateCheckVendor({ ...values, userId }),
    submit: async (vendor, requestID) => {
      const outcome = await addCheckVendor(vendor, requestID)
      if (outcome.kind !== 'done') return outcome
      showAdded(outcome.value)
      return undefined
    },
  })
  const phone = form.field('vendorPhoneNumber', checkOnLeave)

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
        <TextField
          {...form.field('vendorName', checkOnLeave)}
          autoComplete="off"
          label="Vendor_Name"
          maxLength={50}
        />
        <VendorTextField
          {...form.field('vendorAddress', checkOnLeave)}
          name="vendorAddress"
          label="Vendor_Address"
          maxLength={80}
        />
        <VendorTextField
          {...form.field('vendorCity', checkOnLeave)}
          name="vendorCity"
          label="Vendor_City"
          maxLength={60}
        />
        <AddressSubdivisionSelectField
          {...form.field('vendorState', checkOnLeave)}
          countryCode="US"
          label="Vendor_State"
        />
        <VendorTextField
          {...form.field('vendorZip', checkOnLeave)}
          name="vendorZip"
          label="Vendor_Zip_Code"
        />
        <DigitsField
          {...phone}
          autoComplete="off"
          label="Vendor_Phone_Number"
          onChange={(digits) => {
            // The number was pasted with the calling code 1. No US area code begins with 1.
            const number = digits.replace(/^1(?=\d{10}$)/, '')
            if (number.length <= 10) phone.onChange(number)
          }}
        />
        <VendorTextField
          {...form.field('vendorAccountNumber', { ...checkOnLeave, errorKeys: accountErrorKeys })}
          name="vendorAccountNumber"
          label="Account_Number"
        />
      </Form>
      <AuthorizationDialog {...agreement}>
        <FormattedMessage id="Vendor_Pay_By_Check_Authorization_Agreement" />
      </AuthorizationDialog>
    </StepFrame>
  )
}
