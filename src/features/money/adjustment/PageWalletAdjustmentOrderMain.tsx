/*
 * Shows a wallet adjustment as an order, in a money flow with a single step. The step hands
 * AdjustmentRows to OrderFrame as a component, and its rows are built from the transaction and the
 * user in its props.
 */
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { TransactionAccountRow } from '../../accounts/receipt/AccountRow'
import { OpeningRows } from '../../accounts/receipt/factRows'
import { AmountRow } from '../../accounts/receipt/moneyRows'
import { MoneyFlow } from '../flow/MoneyFlow'
import { OrderFrame, type OrderRowsProps } from '../flow/OrderFrame'
import { route } from './PageWalletAdjustmentOrder'

const AdjustmentRows = ({ transaction, user }: OrderRowsProps) => (
  <>
    <OpeningRows transaction={transaction} user={user} />
    <AmountRow transaction={transaction} />
    <TransactionAccountRow transaction={transaction} />
  </>
)

/**
 * The step uses the page's own route, so both must stay the same.
 */
const steps = [{ route, Step: () => <OrderFrame name="wallet.adjustment" Rows={AdjustmentRows} /> }] as const

export default withPageDefaults({ containerWrap: false })(() => <MoneyFlow steps={steps} />)
