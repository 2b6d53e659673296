import { FormattedMessage } from '../locale/messages/FormattedMessage'
import { BillsIcon } from '../ui/controls/icons'
import { LinkText } from '../ui/controls/LinkText'
import { MessagePanel } from '../ui/controls/MessagePanel'
import { ChoiceRow } from '../ui/layout/ChoiceRow'
import { LongList } from '../ui/layout/LongList'
import { BillerPicture } from './BillerPicture'
import { BillerSection } from './BillerSection'
import { useBillers } from './BillersProvider'
import { byName } from './billerLists'
import { pageWalletPayBillsAddVendorRoute } from './payBillsPages'
import { useOpenVendor } from './useVendor'

/** The companies that the user has saved. */
export function USBillers() {
  const { vendors } = useBillers()
  const openVendor = useOpenVendor()
  return (
    <>
      <FormattedMessage id="Select_Vendor_Below" />
      <LinkText to={pageWalletPayBillsAddVendorRoute} sx={{ display: 'block', py: 1.5, fontWeight: 700 }}>
        <FormattedMessage id="Add_New_Vendor" />
      </LinkText>
      <BillerSection titleId="global.My Vendors">
        {vendors.length === 0 && (
          <MessagePanel icon={<BillsIcon />}>
            <FormattedMessage id="global.No vendors added yet" />
          </MessagePanel>
        )}
        <LongList items={byName(vendors)} keyOf={({ billerID }) => billerID}>
          {({ accountNo, billerID, billerName, serviceID }) => (
            <li>
              <ChoiceRow
                picture={<BillerPicture name={billerName} serviceID={serviceID} />}
                label={billerName}
                detail={accountNo}
                onClick={() => openVendor('US', billerID)}
              />
            </li>
          )}
        </LongList>
      </BillerSection>
    </>
  )
}
