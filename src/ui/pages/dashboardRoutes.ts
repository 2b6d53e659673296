import { expressRouteReverse } from './routes'

/** The home page after the sign-in. */
export const pageDashboardTransactionsAllRoute = expressRouteReverse(
  '/dashboard/transactions/:transactionsType',
  {
    transactionsType: 'all',
  },
)

export const pageWalletTransactionsRouteAll = expressRouteReverse('/wallet/transactions/:transactionsType', {
  transactionsType: 'all',
})
