/*
 * Lists links to the settings for signing in: the password for everyone, and inside the phone
 * shell also the page that manages authentication. Each entry is drawn by the same small row.
 */
import Card from '@mui/material/Card'
import ListItemIcon from '@mui/material/ListItemIcon'
import ListItemText from '@mui/material/ListItemText'
import { type ReactNode, useContext } from 'react'
import { UserContext } from '../../app/contexts/contexts'
import { isPhoneShell } from '../../app/services/shell'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { ChevronRightIcon, FingerprintIcon, LockIcon } from '../../ui/controls/icons'
import { ListItemTappableLink } from '../../ui/layout/ListItemTappableLink'
import type { Path } from '../../ui/pages/Path'
import { withPageDefaults } from '../../ui/pages/withPageDefaults'
import { pageUserSettingsPasswordRoute } from '../authRoutes'
import { deriveBiometricLocale } from '../biometrics/biometricTexts'
import { pageUserAuthenticationManageRoute } from './securityPages'

function LoginAndSecurityMain() {
  // The method only chooses the text of the second row. Whether that row appears depends on the
  // shell alone, so it is there even when no biometric is active.
  const { method } = useContext(UserContext).auth.biometric
  return (
    <Card component="ul" sx={{ m: 0, p: 0 }}>
      <Row icon={<LockIcon />} textId="global.Password" to={pageUserSettingsPasswordRoute} />
      {isPhoneShell && (
        <Row
          icon={<FingerprintIcon />}
          textId={deriveBiometricLocale(method)}
          to={pageUserAuthenticationManageRoute}
        />
      )}
    </Card>
  )
}

/**
 * The text arrives as a message id. The height is in pixels, since sx doesn't multiply sizes by
 * the theme's spacing.
 */
const Row = ({ icon, textId, to }: { icon: ReactNode; textId: string; to: Path }) => (
  <ListItemTappableLink to={to} sx={{ minHeight: 64 }}>
    <ListItemIcon>{icon}</ListItemIcon>
    <ListItemText primary={<FormattedMessage id={textId} />} />
    <ChevronRightIcon color="action" />
  </ListItemTappableLink>
)

/**
 * Keeps the defaults, unlike the sign-in and reset pages, which switch userAuthentication off.
 */
export default withPageDefaults()(LoginAndSecurityMain)
