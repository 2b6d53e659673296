import Card from '@mui/material/Card'
import { useEffect, useState } from 'react'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { ErrorIcon } from '../../ui/controls/icons'
import { MessagePanel } from '../../ui/controls/MessagePanel'
import { handleFailedMains, isMainGone, waitForHost } from '../../ui/pages/loadableMain'

/** Shown instead of a page that could not be loaded or drawn. The rest of the client stays usable. */
export function LoadingError() {
  const [isReloading, setReloading] = useState(false)
  const [isOutdated] = useState(isMainGone)
  useEffect(handleFailedMains, [])
  useEffect(() => {
    if (!isReloading) return
    let isShown = true
    // Without a network, a reload would lead to the browser's own error page.
    void waitForHost().then(() => isShown && location.reload())
    return () => {
      isShown = false
    }
  }, [isReloading])
  return (
    <Card sx={{ m: 2, px: 2.5 }}>
      <MessagePanel
        icon={<ErrorIcon />}
        actions={
          <Button loading={isReloading} variant="contained" onClick={() => setReloading(true)}>
            <FormattedMessage id="global.Reload" />
          </Button>
        }
      >
        <FormattedMessage
          id={isOutdated ? 'global.validation.default.outdated.any.invalid' : 'global.Loading_Error'}
        />
      </MessagePanel>
    </Card>
  )
}
