import createSignature from '../../../../contract/documents/CreateSignature.graphql'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { PictureUploadForm } from './PictureUploadForm'

const SignatureUploadMain = () => (
  <PictureUploadForm
    name="document.createSignature"
    mutation={createSignature}
    label="Upload_Signature_Photo"
    doneTextId="global.Signature_Upload_Success"
  />
)

export default withPageDefaults()(SignatureUploadMain)
