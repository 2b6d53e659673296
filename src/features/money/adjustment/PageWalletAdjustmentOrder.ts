/**
 * Defines the adjustment order page and loads its content on demand.
 */
export const route = '/wallet/adjustment/id/:transID/order'
export const title = 'Adjustment_Order'
export const AppBar = null
export const importMain = () => import('./PageWalletAdjustmentOrderMain')
