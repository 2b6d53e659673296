/*
 * Declares the addresses and titles of the three steps of a transfer between own accounts, all
 * shown by one page that is imported dynamically.
 */
import { stepsShownBy } from '../../../ui/pages/flow/stepsShownBy'
import type { PageDefinition } from '../../../ui/pages/PageDefinition'

/**
 * The last part is optional: /wallet/subaccount/transfer/3 suggests account 3 as the receiver.
 */
export const pageWalletSubaccountTransferRoute = '/wallet/subaccount/transfer/:toAccount?'
export const pageWalletSubaccountTransferConfirmRoute = '/wallet/subaccount/transfer/id/:transID/confirm'
export const pageWalletSubaccountTransferOrderRoute = '/wallet/subaccount/transfer/id/:transID/order'

const step = stepsShownBy(() => import('./SubAccountTransferFlowPage'))

export const subAccountTransferPages: readonly PageDefinition[] = [
  step(pageWalletSubaccountTransferRoute, 'Account_Transfer'),
  step(pageWalletSubaccountTransferConfirmRoute, 'Confirm_Transfer'),
  step(pageWalletSubaccountTransferOrderRoute, 'Transfer_Order'),
]
