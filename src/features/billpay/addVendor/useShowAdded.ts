import { useEffect, useEffectEvent } from 'react'
import type { USVendor } from '../../../../contract/billPay'
import type { Path } from '../../../ui/pages/Path'
import { useLocation } from '../../../ui/pages/router'
import { useBillers } from '../BillersProvider'

/**
 * Shows a saved company in the user's list at once. The list is also loaded anew on leaving: the company may be saved
 * although no answer told so.
 */
export function useShowAdded(successPage: Path) {
  const { add, reload } = useBillers()
  const [, navigate] = useLocation()
  const reloadList = useEffectEvent(reload)
  useEffect(() => () => reloadList(), [])
  return (vendor: USVendor) => {
    add(vendor)
    navigate(successPage, { replace: true })
  }
}
