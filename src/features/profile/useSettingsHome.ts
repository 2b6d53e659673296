import { useContext } from 'react'
import { MetadataContext } from '../../core/contexts/contexts'
import { pageDashboardTransactionsAllRoute } from '../../ui/pages/dashboardRoutes'

/** Where someone goes on who has changed a setting: to the legal case, where there is one. */
export const useSettingsHome = () =>
  useContext(MetadataContext).hasLegalCases ? '/dashboard/cases' : pageDashboardTransactionsAllRoute
