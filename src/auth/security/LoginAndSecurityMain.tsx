import Divider from '@mui/material/Divider'
import List from '@mui/material/List'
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
  const { method } = useContext(UserContext).auth.biometric
  return (
    <List>
      <Row icon={<LockIcon />} textId="global.Password" to={pageUserSettingsPasswordRoute} />
      {isPhoneShell && (
        <Row
          icon={<FingerprintIcon />}
          textId={deriveBiometricLocale(method)}
          to={pageUserAuthenticationManageRoute}
        />
      )}
    </List>
  )
}

const Row = ({ icon, textId, to }: { icon: ReactNode; textId: string; to: Path }) => (
  <>
    <ListItemTappableLink to={to} sx={{ minHeight: 64 }}>
      <ListItemIcon>{icon}</ListItemIcon>
      <ListItemText primary={<FormattedMessage id={textId} />} />
      <ChevronRightIcon color="action" />
    </ListItemTappableLink>
    <Divider aria-hidden component="li" />
  </>
)

export default withPageDefaults()(LoginAndSecurityMain)
