import { useContext } from 'react'
import { CaptureErrorContext } from '../../../core/contexts/contexts'
import { shell } from '../../../core/services/shell'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { MessageDialog } from '../../../ui/controls/MessageDialog'

interface Props {
  readonly open: boolean
  readonly onClickOkay: () => void
}

/** Shown if the device couldn't find its position. */
export const LocationLookupFailureModal = ({
  onClickOkay,
  onClickRetry,
  open,
}: Props & { readonly onClickRetry: () => void }) => (
  <MessageDialog
    open={open}
    closesBeside
    onBack={onClickOkay}
    titleId="Unable_To_Access_Location"
    text={<FormattedMessage id="Try_To_Access_Location_Again" />}
    actions={
      <>
        <Button onClick={onClickRetry}>
          <FormattedMessage id="global.Retry" />
        </Button>
        <Button onClick={onClickOkay}>
          <FormattedMessage id="global.OK" />
        </Button>
      </>
    }
  />
)

/** Shown if the phone doesn't let the app use its position. */
export function LocationServicesOffModal({ onClickOkay, open }: Props) {
  const captureError = useContext(CaptureErrorContext)
  const openSettings = async () => {
    if (await shell?.location.isServiceOn()) shell?.app.openSettings()
    else shell?.location.openServiceSettings()
  }
  return (
    <MessageDialog
      open={open}
      closesBeside
      onBack={onClickOkay}
      titleId="Location_Services_Are_Off"
      text={<FormattedMessage id="Please_Grant_Location_Permission" />}
      actions={
        <>
          <Button onClick={() => void openSettings().catch(captureError)}>
            <FormattedMessage id="global.Settings" />
          </Button>
          <Button onClick={onClickOkay}>
            <FormattedMessage id="global.OK" />
          </Button>
        </>
      }
    />
  )
}
