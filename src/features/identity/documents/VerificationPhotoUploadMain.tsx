import createVerificationPhoto from '../../../../contract/documents/CreateVerificationPhoto.graphql'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { PictureUploadForm } from './PictureUploadForm'

const VerificationPhotoUploadMain = () => (
  <PictureUploadForm
    name="document.createVerificationPhoto"
    mutation={createVerificationPhoto}
    label="Upload_Photo"
    doneTextId="global.VerificationPhoto_Upload_Success"
  />
)

export default withPageDefaults()(VerificationPhotoUploadMain)
