import Card from '@mui/material/Card'
import { useEffect } from 'react'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { ErrorIcon } from '../../ui/controls/icons'
import { MessagePanel } from '../../ui/controls/MessagePanel'
import { forgetFailedMains } from '../../ui/pages/loadableMain'

/** Shown instead of a page that could not be loaded or drawn. The rest of the client stays usable. */
export function LoadingError() {
  useEffect(forgetFailedMains, [])
  return (
    <Card sx={{ m: 2, px: 2.5 }}>
      <MessagePanel
        icon={<ErrorIcon />}
        actions={
          <Button variant="contained" onClick={() => location.reload()}>
            <FormattedMessage id="global.Reload" />
          </Button>
        }
      >
        <FormattedMessage id="global.Loading_Error" />
      </MessagePanel>
    </Card>
  )
}
