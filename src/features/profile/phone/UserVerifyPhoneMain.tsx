import { useContext, useState } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { DonePanel } from '../../../ui/controls/DonePanel'
import { Redirect } from '../../../ui/pages/router'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { PhoneCodeForm } from '../../auth/phoneCode/PhoneCodeForm'
import { useSettingsHome } from '../useSettingsHome'
import { pageUserSettingsMobileNumberChangeRoute } from './phonePages'
import { useMobileCode } from './useMobileCode'

/**
 * Follows the user's record, because the code may have been entered in another window, or the answer to it may have
 * been lost.
 */
function UserVerifyPhoneMain() {
  const { value, verified } = useContext(UserContext).profiles.local.phone
  const [wasUnproved, setWasUnproved] = useState(false)
  if (!verified && !wasUnproved) setWasUnproved(true)
  const home = useSettingsHome()
  if (!value) return <Redirect to={pageUserSettingsMobileNumberChangeRoute} replace />
  if (!verified) return <CodeForm />
  return (
    <DonePanel to={home}>
      <FormattedMessage
        id={
          wasUnproved
            ? 'global.User_Verified_Mobile_Number'
            : 'global.Your mobile number has already been verified'
        }
      />
    </DonePanel>
  )
}

const CodeForm = () => <PhoneCodeForm {...useMobileCode()} />

export default withPageDefaults()(UserVerifyPhoneMain)
