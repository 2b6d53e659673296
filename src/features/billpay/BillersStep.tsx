import { useContext, useState } from 'react'
import type { User } from '../../../contract/records'
import { UserContext } from '../../core/contexts/contexts'
import { useStore } from '../../core/services/useStore'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { ButtonLink } from '../../ui/controls/ButtonLink'
import { CenteredSpinner } from '../../ui/controls/CenteredSpinner'
import { ErrorIcon } from '../../ui/controls/icons'
import { MessageWithButton } from '../../ui/controls/MessageWithButton'
import { SelectField } from '../../ui/forms/SelectField'
import { StepFrame } from '../../ui/pages/flow/StepFrame'
import { SwapAccountDialog } from '../accounts/SwapAccountDialog'
import { useBillers } from './BillersProvider'
import { type BillCountry, BillInput } from './BillInput'
import { MexicanBillers } from './MexicanBillers'
import { pageWalletPayBillsAddVendorRoute } from './payBillsPages'
import { USBillers } from './USBillers'

const homeCountryOf = ({ activeAccount, address }: User): BillCountry =>
  activeAccount.isDebit || address.countryCode.startsWith('US') ? 'US' : 'MX'

/** Asks which company the user wants to pay. */
export function BillersStep() {
  const user = useContext(UserContext)
  const formatMessage = useFormatMessage()
  const input = useContext(BillInput)
  const { state } = useBillers()
  const country = useStore(input).values.country ?? homeCountryOf(user)
  const setCountry = (chosen: BillCountry) => input.setValues({ country: chosen })
  const [needsOtherAccount, setNeedsOtherAccount] = useState(false)

  const chooseCountry = (chosen: BillCountry) => {
    // The debit card can't pay bills in Mexico.
    if (chosen === 'MX' && user.activeAccount.isDebit) setNeedsOtherAccount(true)
    else setCountry(chosen)
  }
  return (
    <StepFrame
      next={
        country === 'US' &&
        state === 'loaded' && (
          <ButtonLink to={pageWalletPayBillsAddVendorRoute} variant="contained">
            <FormattedMessage id="Add_New_Vendor" />
          </ButtonLink>
        )
      }
    >
      <SelectField<BillCountry>
        name="vendors"
        label="global.Show_Vendors_In"
        options={[
          { value: 'US', label: formatMessage('global.Pay_Bills_US_All_Regions') },
          { value: 'MX', label: formatMessage('global.Pay_Bills_Mexico_All_Regions') },
        ]}
        value={country}
        onChange={chooseCountry}
      />
      <Billers country={country} />
      <SwapAccountDialog
        open={needsOtherAccount}
        onSwitched={() => {
          setNeedsOtherAccount(false)
          setCountry('MX')
        }}
      />
    </StepFrame>
  )
}

function Billers({ country }: { readonly country: BillCountry }) {
  const { reload, state } = useBillers()
  if (state === 'loading') return <CenteredSpinner />
  if (state === 'failed') {
    return (
      <MessageWithButton
        icon={<ErrorIcon />}
        labelId="global.Retry"
        messageId="global.Vendor_Load_Failure"
        onClick={reload}
      />
    )
  }
  return country === 'MX' ? <MexicanBillers /> : <USBillers />
}
