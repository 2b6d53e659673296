import { useContext } from 'react'
import { MetadataContext } from '../../../core/contexts/contexts'
import { MiniLogo } from '../../../locale/editions/MiniLogo'

/** Shows which wallet this is, before the user types a password. */
export const SignInAppBarLogo = () => <MiniLogo alt="" appID={useContext(MetadataContext).appId} />
