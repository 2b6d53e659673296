import Card from '@mui/material/Card'
import { useContext } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { CameraIcon, DocumentIcon, EditIcon } from '../../../ui/controls/icons'
import { MenuRow } from '../../../ui/layout/MenuRow'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import {
  pageIdentificationIdCardUploadRoute,
  pageIdentificationSignatureUploadRoute,
  pageIdentificationVerificationPhotoUploadRoute,
} from './documentPages'

function IdentificationMenu() {
  const { identificationCards, signatures, verificationPhotos } = useContext(UserContext).documents
  const received = (documents: readonly unknown[]) =>
    documents.length > 0 && <FormattedMessage id="Document_Received" />
  return (
    <Card component="ul" sx={{ m: 0, p: 0 }}>
      <MenuRow
        icon={<DocumentIcon />}
        textId="ID_Document"
        detail={received(identificationCards)}
        to={pageIdentificationIdCardUploadRoute}
      />
      <MenuRow
        icon={<EditIcon />}
        textId="global.Signature"
        detail={received(signatures)}
        to={pageIdentificationSignatureUploadRoute}
      />
      <MenuRow
        icon={<CameraIcon />}
        textId="Verification_Photo"
        detail={received(verificationPhotos)}
        to={pageIdentificationVerificationPhotoUploadRoute}
      />
    </Card>
  )
}

export default withPageDefaults({ userAuthentication: null })(IdentificationMenu)
