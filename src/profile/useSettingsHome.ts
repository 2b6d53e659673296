import { useContext } from 'react'
import { MetadataContext } from '../app/contexts/contexts'
import { APP_ID_CASEVAULT } from '../locale/editions/appIds'
import { pageDashboardTransactionsAllRoute } from '../ui/pages/dashboardRoutes'

/** Where someone goes on who has changed a setting: in the legal-services edition to the case. */
export const useSettingsHome = () =>
  useContext(MetadataContext).appId === APP_ID_CASEVAULT
    ? '/dashboard/cases'
    : pageDashboardTransactionsAllRoute
