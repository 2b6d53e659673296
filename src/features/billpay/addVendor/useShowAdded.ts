import { useEffect, useEffectEvent } from 'react'
import type { USVendor } from '../../../../contract/billPay'
import type { Path } from '../../../ui/pages/Path'
import { useLocation } from '../../../ui/pages/router'
import { useBillers } from '../BillersProvider'

/**
 * Adds a saved company to the user's list at once. The list is also reloaded when the user leaves the page, because a
 * company may have been saved although the answer was lost.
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
