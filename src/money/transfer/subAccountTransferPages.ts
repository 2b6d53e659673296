/*
 * Defines the three pages of a transfer between the user's own accounts, entry, confirmation and
 * receipt, all served by one flow page loaded on demand.
 */
import type { MessageId } from '../../../contract/MessageId'
import type { PageDefinition } from '../../ui/pages/PageDefinition'
import type { Route } from '../../ui/pages/Route'

/**
 * The target account is optional: '/wallet/subaccount/transfer' and
 * '/wallet/subaccount/transfer/12' both match, while the longer paths with 'id' do not.
 */
export const pageWalletSubaccountTransferRoute = '/wallet/subaccount/transfer/:toAccount?'
export const pageWalletSubaccountTransferConfirmRoute = '/wallet/subaccount/transfer/id/:transID/confirm'
export const pageWalletSubaccountTransferOrderRoute = '/wallet/subaccount/transfer/id/:transID/order'

const importMain = () => import('./SubAccountTransferFlowPage')

const step = (route: Route, title: MessageId): PageDefinition => ({ route, title, importMain, AppBar: null })

export const subAccountTransferPages: readonly PageDefinition[] = [
  step(pageWalletSubaccountTransferRoute, 'Account_Transfer'),
  step(pageWalletSubaccountTransferConfirmRoute, 'Confirm_Transfer'),
  step(pageWalletSubaccountTransferOrderRoute, 'Transfer_Order'),
]
