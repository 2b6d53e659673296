import DialogActions from '@mui/material/DialogActions'
import DialogContent from '@mui/material/DialogContent'
import DialogTitle from '@mui/material/DialogTitle'
import { useContext } from 'react'
import { MetadataContext } from '../../core/contexts/contexts'
import { isAndroid, isIos } from '../../core/services/shell'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Dialog } from '../../ui/controls/Dialog'
import { reload } from '../../ui/pages/loadableMain'
import { WaitingButton } from './WaitingButton'

interface Props {
  readonly localVersion: string
  readonly serverVersion: string
}

/** The user can't close it, because the host no longer supports this client. */
export default function VersionCheckModal(versions: Props) {
  const { APP_ANDROID_URL, APP_IOS_URL } = useContext(MetadataContext).appSettings
  const storeUrl = (isAndroid && APP_ANDROID_URL) || (isIos && APP_IOS_URL)
  const update = async () => {
    if (storeUrl) window.open(storeUrl, '_system')
    else await reload()
  }
  return (
    <Dialog open onBack={null} aria-labelledby="version-check" aria-describedby="version-check-text">
      <DialogTitle id="version-check">
        <FormattedMessage id="global.App_out_of_date" />
      </DialogTitle>
      <DialogContent id="version-check-text">
        <FormattedMessage id="global.App_out_of_date_long" values={{ ...versions }} />
      </DialogContent>
      <DialogActions>
        <WaitingButton autoFocus variant="contained" onClick={update}>
          <FormattedMessage id="global.Update" />
        </WaitingButton>
      </DialogActions>
    </Dialog>
  )
}
