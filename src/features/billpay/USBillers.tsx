import Typography from '@mui/material/Typography'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { BillsIcon } from '../../ui/controls/icons'
import { MessagePanel } from '../../ui/controls/MessagePanel'
import { ChoiceRow } from '../../ui/layout/ChoiceRow'
import { LongList } from '../../ui/layout/LongList'
import { BillerPicture } from './BillerPicture'
import { BillerSection } from './BillerSection'
import { useBillers } from './BillersProvider'
import { byName } from './billerLists'
import { useOpenVendor } from './useVendor'

/** The companies that the user has saved. */
export function USBillers() {
  const { vendors } = useBillers()
  const openVendor = useOpenVendor()
  return (
    <>
      {vendors.length > 0 && (
        <Typography color="textSecondary" variant="body2" sx={{ px: 1.5 }}>
          <FormattedMessage id="Select_Vendor_Below" />
        </Typography>
      )}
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
