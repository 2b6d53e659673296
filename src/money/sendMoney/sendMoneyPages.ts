/*
 * Defines the routes of the send-money flow and registers a page for each, with its title. The
 * early steps are addressed by the recipient's handle, the later ones by the transaction's ID.
 */
import type { User } from '../../../contract/records'
import type { PageDefinition } from '../../ui/pages/PageDefinition'
import { orderTitleFor } from '../flow/orderTitleFor'
import { userHasDebitActive } from '../flow/userHasDebitActive'

const routeBase = '/wallet/send-money'

export const pageWalletSendMoneyUserRoute = `${routeBase}/user`
export const pageWalletSendMoneyUserAppPickerRoute = `${routeBase}/user/:userHandle/app-picker`
export const pageWalletSendMoneyUserAmountRoute = `${routeBase}/user/:userHandle/amount`
export const pageWalletSendMoneyConfirmRoute = `${routeBase}/id/:transID/confirm`
export const pageWalletSendMoneyOrderRoute = `${routeBase}/id/:transID/order`

/**
 * A function because the title depends on the user: whoever has an active debit card sends to a
 * card.
 */
const sendMoneyStepTitle = (user: User) =>
  userHasDebitActive(user) ? 'Send_Money_To_Card' : 'global.Send_Money'

/**
 * The flow page and its steps import their routes from here, so a static import would close a
 * circle; loading on demand also keeps them out of the first download.
 */
const importMain = () => import('./SendMoneyFlowPage')

/** All steps share one screen, so that the flow keeps what it knows from step to step. */
const step = (route: string, title: PageDefinition['title']): PageDefinition => ({
  route,
  title,
  importMain,
  AppBar: null,
})

/**
 * The bare base path has no step of its own and is redirected to the first one.
 */
export const sendMoneyPages: readonly PageDefinition[] = [
  {
    ...step(pageWalletSendMoneyUserRoute, 'global.Send_Money'),
    redirects: [{ from: routeBase, to: pageWalletSendMoneyUserRoute }],
  },
  step(pageWalletSendMoneyUserAppPickerRoute, sendMoneyStepTitle),
  step(pageWalletSendMoneyUserAmountRoute, sendMoneyStepTitle),
  step(pageWalletSendMoneyConfirmRoute, 'global.Confirm Transfer'),
  step(pageWalletSendMoneyOrderRoute, orderTitleFor('global.Send_Money')),
]
