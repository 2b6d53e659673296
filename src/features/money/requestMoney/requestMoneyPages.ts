import { stepsShownBy } from '../../../ui/pages/flow/stepsShownBy'
import type { PageDefinition } from '../../../ui/pages/PageDefinition'
import { orderTitleFor } from '../flow/orderTitleFor'

export const pageWalletRequestMoneyUserRoute = '/wallet/request-money/user'
export const pageWalletRequestMoneyUserAppPickerRoute = '/wallet/request-money/user/:userHandle/appPicker'
export const pageWalletRequestMoneyUserAmountRoute = '/wallet/request-money/user/:userHandle/amount'
export const pageWalletRequestMoneyConfirmRoute = '/wallet/request-money/id/:transID/confirm'
export const pageWalletRequestMoneyPendingRoute = '/wallet/request-money/id/:transID/pending'
export const pageWalletRequestMoneyRejectRoute = '/wallet/request-money/id/:transID/reject'
export const pageWalletRequestMoneyOrderRoute = '/wallet/request-money/id/:transID/order'

const step = stepsShownBy(() => import('./RequestMoneyFlowPage'), { userHandle: 'luis@example.com' })

export const requestMoneyPages: readonly PageDefinition[] = [
  {
    ...step(pageWalletRequestMoneyUserRoute, 'global.Request_Money'),
    redirects: [{ from: '/wallet/request-money', to: pageWalletRequestMoneyUserRoute }],
  },
  step(pageWalletRequestMoneyUserAppPickerRoute, 'global.Request_Money'),
  step(pageWalletRequestMoneyUserAmountRoute, 'global.Request_Money'),
  step(pageWalletRequestMoneyConfirmRoute, 'global.Confirm Request'),
  step(pageWalletRequestMoneyPendingRoute, 'global.Pending Request'),
  step(pageWalletRequestMoneyRejectRoute, 'global.Reject Request'),
  step(pageWalletRequestMoneyOrderRoute, orderTitleFor('global.Money_Request')),
]
