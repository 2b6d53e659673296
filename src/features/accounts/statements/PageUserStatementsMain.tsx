import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { StatementRequestForm } from './StatementRequestForm'

export default withPageDefaults()(StatementRequestForm)
