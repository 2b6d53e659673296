import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { AlreadyVerified } from './AlreadyVerified'

export default withPageDefaults({ userAuthentication: null })(AlreadyVerified)
