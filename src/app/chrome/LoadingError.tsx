import Card from '@mui/material/Card'
import { useEffect } from 'react'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { ErrorIcon } from '../../ui/controls/icons'
import { MessagePanel } from '../../ui/controls/MessagePanel'
import { forgetFailedMains } from '../../ui/pages/loadableMain'

const reload = () => location.reload()

/** Shown instead of a page that could not be loaded or drawn. The rest of the client stays usable. */
export function LoadingError() {
  useEffect(forgetFailedMains, [])
  useEffect(() => {
    // Reloads by itself when the network is back. Without a network, the button would only lead to the browser's own
    // error page.
    addEventListener('online', reload)
    return () => removeEventListener('online', reload)
  }, [])
  return (
    <Card sx={{ m: 2, px: 2.5 }}>
      <MessagePanel
        icon={<ErrorIcon />}
        actions={
          <Button variant="contained" onClick={reload}>
            <FormattedMessage id="global.Reload" />
          </Button>
        }
      >
        <FormattedMessage id="global.Loading_Error" />
      </MessagePanel>
    </Card>
  )
}
