export const pageDashboardRouteTab = (tab: string) => `/dashboard/transactions/${encodeURIComponent(tab)}`

/** The client's home after sign-in. */
export const pageDashboardTransactionsAllRoute = pageDashboardRouteTab('all')

export const pageWalletTransactionsRouteAll = '/wallet/transactions/all'
