import { useContext } from 'react'
import { MetadataContext } from '../../core/contexts/contexts'
import { pageDashboardTransactionsAllRoute } from '../../ui/pages/dashboardRoutes'

/** The page to open after a setting was changed. In editions with legal cases, this is the user's case. */
export const useSettingsHome = () =>
  useContext(MetadataContext).hasLegalCases ? '/dashboard/cases' : pageDashboardTransactionsAllRoute
