import Stack from '@mui/material/Stack'
import { useContext } from 'react'
import type { MessageId } from '../../../../contract/MessageId'
import { MetadataContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { LinkText } from '../../../ui/controls/LinkText'
import type { Path } from '../../../ui/pages/Path'
import { ForgottenPassword } from '../forgotPassword/ForgottenPassword'

/**
 * Links for users who can't sign in yet. In some editions users can't sign up, because an employer or a law firm opens
 * the accounts.
 */
export function SignInHelp() {
  const { accountsOpenedBy } = useContext(MetadataContext)
  const signUp = <HelpLink id="to-sign-up" to="/user/sign-up" textId="global.Sign_up" />
  const getAccess = <HelpLink id="to-get-access" to="/onboarding/user" textId="Get_Access" />
  const forgottenPassword = <ForgottenPassword linkId="to-reset-password" />
  return (
    <Stack sx={{ gap: 1.5, mt: 3 }}>
      {accountsOpenedBy ? (
        <>
          {forgottenPassword}
          <div>
            <FormattedMessage id="global.Get_Access_Line" values={{ getAccess }} />
          </div>
        </>
      ) : (
        <>
          <div>
            <FormattedMessage id="global.Dont_have_an_account__Sign_up" values={{ signUp }} />
          </div>
          {forgottenPassword}
        </>
      )}
    </Stack>
  )
}

const HelpLink = ({ id, textId, to }: { id: string; textId: MessageId; to: Path }) => (
  <LinkText id={id} to={to}>
    <FormattedMessage id={textId} />
  </LinkText>
)
