import Divider from '@mui/material/Divider'
import List from '@mui/material/List'
import ListItemIcon from '@mui/material/ListItemIcon'
import ListItemText from '@mui/material/ListItemText'
import Typography from '@mui/material/Typography'
import { type ReactNode, useContext, useEffect, useRef, useState } from 'react'
import { useSearch } from 'wouter'
import type { MessageId } from '../../../../contract/MessageId'
import { CaptureErrorContext, EventsContext, UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ChevronRightIcon, FaceIcon, FingerprintIcon, LockIcon, PersonIcon } from '../../../ui/controls/icons'
import { ListItemTappable } from '../../../ui/layout/ListItemTappable'
import { PageFullscreenSplash } from '../../../ui/layout/PageFullscreenSplash'
import { withSearch } from '../../../ui/pages/Path'
import { Redirect, useLocation } from '../../../ui/pages/router'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { PasswordRequiredDialog } from '../biometrics/biometricDialogs'
import { biometricKeyOf } from '../biometrics/biometricTexts'
import { useUnlockWithBiometric } from '../biometrics/useUnlockWithBiometric'

/**
 * Only for users who have switched biometric sign-in on. Otherwise any fingerprint or face on the phone would open the
 * wallet.
 */
function ReactivateSessionMain() {
  const { active } = useContext(UserContext).auth.biometric
  const search = useSearch()
  return active ? <WaysOn /> : <Redirect to={withSearch('/user/pin/lock', search)} replace />
}

/**
 * The ways to unlock: a fingerprint or face, which starts by itself, the PIN, or the password. The page doesn't show
 * whose wallet it is.
 */
function WaysOn() {
  const captureError = useContext(CaptureErrorContext)
  const events = useContext(EventsContext)
  const { auth } = useContext(UserContext)
  const [, navigate] = useLocation()
  const search = useSearch()
  const unlock = useUnlockWithBiometric()
  const [needsPassword, setNeedsPassword] = useState(false)
  const { method } = auth.biometric
  const biometricKey = biometricKeyOf(method)

  const handleBiometricClick = () =>
    void unlock({ method, onPasswordRequired: () => setNeedsPassword(true) }).catch(captureError)

  const start = useRef<(() => void) | null>(handleBiometricClick)
  useEffect(() => {
    start.current?.()
    start.current = null
  }, [])

  const handleNavigationToPIN = () => {
    if (auth.pin.status) navigate(withSearch('/user/pin/lock', search), { replace: true })
    else events.next({ name: 'user.security.attempt.PIN.failed', data: 'global.Add_PIN_Snackbar' })
  }

  const handleReturnToSignIn = () => events.next({ name: 'user.sign-out.request', reason: 'asked' })

  return (
    <PageFullscreenSplash>
      <LockIcon sx={{ mx: 'auto', mt: 'auto', fontSize: 96 }} />
      <Typography component="h1" variant="h4" sx={{ my: 3, px: 2, textAlign: 'center' }}>
        <FormattedMessage id="global.Reactivate_Session" />
      </Typography>
      <List sx={{ width: '100%', maxWidth: 480, mx: 'auto', mb: 'auto' }}>
        <Way
          icon={biometricKey === 'Fingerprint' ? <FingerprintIcon /> : <FaceIcon />}
          textId={`global.Sign_In_With_${biometricKey}`}
          onClick={handleBiometricClick}
        />
        <Way icon={<LockIcon />} textId="global.Sign_In_With_PIN" onClick={handleNavigationToPIN} />
        <Way
          icon={<PersonIcon />}
          textId="global.Sign_In_With_Password"
          onClick={handleReturnToSignIn}
          isLast
        />
      </List>
      <PasswordRequiredDialog
        biometricKey={biometricKey}
        open={needsPassword}
        onClickOK={() => setNeedsPassword(false)}
      />
    </PageFullscreenSplash>
  )
}

interface WayProps {
  readonly icon: ReactNode
  readonly textId: MessageId
  readonly onClick: () => void
  readonly isLast?: boolean
}

const Way = ({ icon, isLast = false, onClick, textId }: WayProps) => (
  <>
    <ListItemTappable onClick={onClick} sx={{ minHeight: 64 }}>
      <ListItemIcon sx={{ color: 'inherit' }}>{icon}</ListItemIcon>
      <ListItemText primary={<FormattedMessage id={textId} />} />
      <ChevronRightIcon />
    </ListItemTappable>
    {!isLast && <Divider aria-hidden component="li" sx={{ borderColor: 'currentColor', opacity: 0.3 }} />}
  </>
)

export default withPageDefaults({ containerWrap: false, userAuthentication: 'LOCKED' })(ReactivateSessionMain)
