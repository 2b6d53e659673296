import type { PageDefinition } from '../../../ui/pages/PageDefinition'

/** Each kind of event on the debit card has its own address and title. All of them have the same receipt. */
export const cardOrders = [
  { route: '/wallet/debit-card/ach-reversal/id/:transID/order', title: 'Debit_Card_ACH_Reversal_Order' },
  { route: '/wallet/debit-card/adjustment/id/:transID/order', title: 'Debit_Card_Adjustment_Order' },
  { route: '/wallet/debit-card/bill-payment/id/:transID/order', title: 'Debit_Card_Bill_Payment_Order' },
  { route: '/wallet/debit-card/check/id/:transID/order', title: 'Debit_Card_Check_Order' },
  { route: '/wallet/debit-card/deposit/id/:transID/order', title: 'Debit_Card_Deposit_Order' },
  { route: '/wallet/debit-card/fee/id/:transID/order', title: 'Debit_Card_Fee_Order' },
  { route: '/wallet/debit-card/fee-reversal/id/:transID/order', title: 'Debit_Card_Fee_Reversal_Order' },
  { route: '/wallet/debit-card/hold/id/:transID/order', title: 'Debit_Card_Hold_Order' },
  { route: '/wallet/debit-card/purchase/id/:transID/order', title: 'Debit_Card_Purchase_Order' },
  { route: '/wallet/debit-card/transfer/id/:transID/order', title: 'Debit_Card_Transfer_Order' },
  { route: '/wallet/debit-card/withdrawal/id/:transID/order', title: 'Debit_Card_Withdrawal_Order' },
] as const

const importMain = () => import('./CardOrderPage')

export const cardOrderPages = cardOrders.map(
  (order): PageDefinition => ({ ...order, importMain, AppBar: null }),
)
