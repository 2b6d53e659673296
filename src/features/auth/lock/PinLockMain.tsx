import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { LockIcon } from '../../../ui/controls/icons'
import { PageFullscreenSplash } from '../../../ui/layout/PageFullscreenSplash'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { PinPad } from '../pin/PinPad'
import { usePinLock } from './usePinLock'

function PinLockMain() {
  const { changePin, form, goHome } = usePinLock()
  const { attempts } = form.values
  const errorText = form.errorText('incorrectPIN') ?? form.generalErrorText()
  const withAttempts = (text: ReactNode) => (
    <>
      {text}
      <Typography component="div" sx={{ fontWeight: 700 }}>
        <FormattedMessage id="global.Attempts_Remaining" values={{ attempts }} />
      </Typography>
    </>
  )
  return (
    <PageFullscreenSplash>
      <Box sx={{ display: 'flex', alignItems: 'center', justifyContent: 'center', gap: 1, p: 2 }}>
        <LockIcon />
        <Typography component="h1" variant="h5">
          <FormattedMessage id="global.Pin_Lock_Title" />
        </Typography>
      </Box>
      <Box
        sx={{
          display: 'flex',
          flexGrow: 1,
          p: 2,
          borderRadius: '24px 24px 0 0',
          color: 'text.primary',
          bgcolor: 'background.default',
        }}
      >
        <PinPad
          value={form.values.pin}
          onChange={changePin}
          onSubmit={() => void form.submit()}
          onHome={() => void goHome()}
          errorText={errorText && withAttempts(errorText)}
          hintText={withAttempts(
            <FormattedMessage id={attempts === 0 ? 'global.Pin_Lock_Failure' : 'global.Pin_Lock_Hint'} />,
          )}
        />
      </Box>
    </PageFullscreenSplash>
  )
}

export default withPageDefaults({ containerWrap: false, userAuthentication: 'LOCKED' })(PinLockMain)
