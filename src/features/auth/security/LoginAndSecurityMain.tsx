import Box from '@mui/material/Box'
import Card from '@mui/material/Card'
import { useContext } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import { isPhoneShell } from '../../../core/services/shell'
import { FingerprintIcon, LockIcon } from '../../../ui/controls/icons'
import { MenuRow } from '../../../ui/layout/MenuRow'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { CloseAccount } from '../../profile/CloseAccount'
import { deriveBiometricLocale } from '../biometrics/biometricTexts'
import { pageUserAuthenticationManageRoute } from './securityPages'

function LoginAndSecurityMain() {
  const { method } = useContext(UserContext).auth.biometric
  return (
    <>
      <Card component="ul" sx={{ m: 0, p: 0 }}>
        <MenuRow icon={<LockIcon />} textId="global.Password" to="/user/settings/password" />
        {isPhoneShell && (
          <MenuRow
            icon={<FingerprintIcon />}
            textId={deriveBiometricLocale(method)}
            to={pageUserAuthenticationManageRoute}
          />
        )}
      </Card>
      <Box sx={{ mt: 4, textAlign: 'center' }}>
        <CloseAccount />
      </Box>
    </>
  )
}

export default withPageDefaults()(LoginAndSecurityMain)
