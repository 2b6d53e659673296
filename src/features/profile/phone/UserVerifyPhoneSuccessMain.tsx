import { useContext } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { DonePanel } from '../../../ui/controls/DonePanel'
import { PhoneNumber } from '../../../ui/controls/PhoneNumber'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'

/** Visitors without a session see this page without the phone number. */
function UserVerifyPhoneSuccessMain() {
  const { value } = useContext(UserContext).profiles.local.phone
  return (
    <DonePanel>
      {value ? (
        <FormattedMessage
          id="global.Verified_the_Mobile_Number_Phone"
          values={{ phone: <PhoneNumber phone={`+${value}`} /> }}
        />
      ) : (
        <FormattedMessage id="global.User_Verified_Mobile_Number" />
      )}
    </DonePanel>
  )
}

export default withPageDefaults({ userAuthentication: null })(UserVerifyPhoneSuccessMain)
