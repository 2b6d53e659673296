import Alert from '@mui/material/Alert'
import { lazy, Suspense, useContext } from 'react'
import { MetadataContext, UserContext } from '../../../core/contexts/contexts'
import { importWithRetry } from '../../../core/services/importWithRetry'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import {
  pageIdentificationIdCardUploadRoute,
  pageIdentificationRoute,
} from '../../identity/documents/documentPages'
import { awaitsApproval } from '../isUserVerified'

const SubmitVerificationDocumentsDialog = lazy(() =>
  importWithRetry(() => import('../../identity/documents/SubmitVerificationDocumentsDialog')),
)

const buttonStyle = { display: 'flex', mt: 1.5 }

/** Says why the user can't move money yet, and links to what helps. */
export function UnverifiedWarning() {
  const edition = useContext(MetadataContext)
  const user = useContext(UserContext)
  const { email, phone } = user.profiles.local
  if (!awaitsApproval(user, edition)) {
    return (
      <Alert severity="warning">
        <FormattedMessage id="global.User_Unverified_Warning" />
        {phone.value && (
          <ButtonLink to="/user/settings/mobile-number/verify" variant="contained" sx={buttonStyle}>
            <FormattedMessage id="global.Verify_Mobile" />
          </ButtonLink>
        )}
        {email.value && (
          <ButtonLink
            to="/user/settings/email-address/send-verification"
            variant={phone.value ? 'text' : 'contained'}
            sx={buttonStyle}
          >
            <FormattedMessage id="global.Verify_Email" />
          </ButtonLink>
        )}
      </Alert>
    )
  }
  const needsAll = edition.accountRequiresAdminApproval
  return (
    <Alert severity="warning">
      <FormattedMessage id="User_Unverified_Approval_Warning" />
      {!user.documents.documentsUploaded && (
        <>
          <ButtonLink
            to={needsAll ? pageIdentificationRoute : pageIdentificationIdCardUploadRoute}
            variant="contained"
            sx={buttonStyle}
          >
            <FormattedMessage id={needsAll ? 'Upload_ID_Documents' : 'Upload_ID_Documents_MX'} />
          </ButtonLink>
          <Suspense>{needsAll && <SubmitVerificationDocumentsDialog />}</Suspense>
        </>
      )}
    </Alert>
  )
}
