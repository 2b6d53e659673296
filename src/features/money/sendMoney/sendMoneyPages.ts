/*
 * Declares the addresses and titles of the pages for sending money. Before a transfer exists the
 * address carries the recipient's handle, and afterwards the transaction's id. The flow page takes
 * its routes from here, so it is reached through a dynamic import, which avoids a static import
 * cycle.
 */
import type { User } from '../../../../contract/records'
import { stepsShownBy } from '../../../ui/pages/flow/stepsShownBy'
import type { PageDefinition } from '../../../ui/pages/PageDefinition'
import { orderTitleFor } from '../flow/orderTitleFor'
import { userHasDebitActive } from '../flow/userHasDebitActive'

export const pageWalletSendMoneyUserRoute = '/wallet/send-money/user'
export const pageWalletSendMoneyUserAppPickerRoute = '/wallet/send-money/user/:userHandle/app-picker'
export const pageWalletSendMoneyUserAmountRoute = '/wallet/send-money/user/:userHandle/amount'
export const pageWalletSendMoneyConfirmRoute = '/wallet/send-money/id/:transID/confirm'
export const pageWalletSendMoneyOrderRoute = '/wallet/send-money/id/:transID/order'

/**
 * A function and not a fixed id, because the title depends on whether this user has an active
 * debit card.
 */
const sendMoneyStepTitle = (user: User) =>
  userHasDebitActive(user) ? 'Send_Money_To_Card' : 'global.Send_Money'

const step = stepsShownBy(() => import('./SendMoneyFlowPage'), { userHandle: 'luis@example.com' })

/**
 * The bare /wallet/send-money address has no step of its own and redirects to the choice of a
 * recipient.
 */
export const sendMoneyPages: readonly PageDefinition[] = [
  {
    ...step(pageWalletSendMoneyUserRoute, 'global.Send_Money'),
    redirects: [{ from: '/wallet/send-money', to: pageWalletSendMoneyUserRoute }],
  },
  step(pageWalletSendMoneyUserAppPickerRoute, sendMoneyStepTitle),
  step(pageWalletSendMoneyUserAmountRoute, sendMoneyStepTitle),
  step(pageWalletSendMoneyConfirmRoute, 'global.Confirm Transfer'),
  step(pageWalletSendMoneyOrderRoute, orderTitleFor('global.Send_Money')),
]
