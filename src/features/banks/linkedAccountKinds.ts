import type { ParamsOf } from '../../ui/pages/Path'
import { expressRouteReverse } from '../../ui/pages/routes'

/**
 * Bank accounts and paycards have the same type of record and the same screens. Their routes, calls and texts differ.
 */
export const linkedAccountKinds = {
  banks: {
    list: 'banks',
    listRoute: '/wallet/banks',
    detailsRoute: '/wallet/banks/:bankID',
    removeRoute: '/wallet/banks/:bankID/remove/:complete?',
    addRoute: '/wallet/banks/link/plaid',
    /** The path of the host's calls for these accounts. */
    address: '/server/wallet/account',
    removed: 'wallet.banks.remove.success',
    form: 'bank.remove',
    texts: {
      list: 'global.My Banks',
      details: 'global.Bank Account Details',
      add: 'Link_external_bank',
      notice: 'global.Bank account security notice',
      none: 'global.No banks have been added yet',
      linked: 'global.VERIFIED & LINKED',
      pending: 'global.PENDING',
      remove: 'global.Remove Account',
      removed: 'global.Account Removed',
      removeQuestion: 'global.Bank_Account_Removal_Instructions',
      removeSuccess: 'global.Bank_Account_Removal_Success',
    },
  },
  payCards: {
    list: 'payCards',
    listRoute: '/wallet/paycards',
    detailsRoute: '/wallet/paycards/:payCardID',
    removeRoute: '/wallet/paycards/:payCardID/remove/:complete?',
    addRoute: '/wallet/paycards/link',
    address: '/server/wallet/paycard',
    removed: 'wallet.paycards.remove.success',
    form: 'paycard.remove',
    texts: {
      list: 'My_Pay_Cards',
      details: 'Pay_Card_Details',
      add: 'Link_Pay_Card',
      notice: 'global.Pay_Cards_Security_Notice',
      none: 'global.No_Pay_Cards_Have_Been_Added_Yet',
      linked: 'Activated',
      pending: 'Pending_Activation',
      remove: 'Remove_Pay_Card',
      removed: 'Pay_Card_Removed',
      removeQuestion: 'global.Pay_Card_Removal_Instructions',
      removeSuccess: 'global.Pay_Card_Removal_Success',
    },
  },
} as const

export type LinkedAccountKind = (typeof linkedAccountKinds)[keyof typeof linkedAccountKinds]

export const linkedAccountPath = (
  route: LinkedAccountKind['detailsRoute' | 'removeRoute'],
  id: number | string | undefined,
  complete = '',
) => expressRouteReverse(route, { bankID: id, payCardID: id, complete } as ParamsOf<typeof route>)
