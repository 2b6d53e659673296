import { useContext } from 'react'
import { MetadataContext } from '../../../core/contexts/contexts'
import { MiniLogo } from '../../../locale/editions/MiniLogo'

/** Shows whose door this is, before anybody types a password. */
export const SignInAppBarLogo = () => <MiniLogo alt="" appID={useContext(MetadataContext).appId} />
