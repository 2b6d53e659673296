import { PageBackButtonLink } from '../../../ui/controls/PageBackButtonLink'
import type { PageDefinition } from '../../../ui/pages/PageDefinition'

export const pageIdentificationRoute = '/identification'
export const pageIdentificationIdCardUploadRoute = '/identification/id-card/upload'
export const pageIdentificationSignatureUploadRoute = '/identification/signature/upload'
export const pageIdentificationVerificationPhotoUploadRoute = '/identification/verification-photo/upload'

const BackToMenu = () => <PageBackButtonLink to={pageIdentificationRoute} />

/** The pages on which users prove with photos who they are. */
export const documentPages: readonly PageDefinition[] = [
  {
    route: pageIdentificationRoute,
    title: 'Identification',
    importMain: () => import('./IdentificationMenu'),
    AppBarIconElementLeft: PageBackButtonLink,
  },
  {
    route: pageIdentificationIdCardUploadRoute,
    title: 'global.Upload ID Card',
    importMain: () => import('./IdCardUploadMain'),
    AppBarIconElementLeft: BackToMenu,
  },
  {
    route: pageIdentificationSignatureUploadRoute,
    title: 'global.Upload_Signature',
    importMain: () => import('./SignatureUploadMain'),
    AppBarIconElementLeft: BackToMenu,
  },
  {
    route: pageIdentificationVerificationPhotoUploadRoute,
    title: 'Upload_Verification_Photo',
    importMain: () => import('./VerificationPhotoUploadMain'),
    AppBarIconElementLeft: BackToMenu,
  },
]
