import { useContext } from 'react'
import type { BillPayProduct, USVendor } from '../../../contract/billPay'
import { useHistoryEntry } from '../../ui/pages/historyEntry'
import { useRouteParams } from '../../ui/pages/RouteParamsContext'
import { useLocation } from '../../ui/pages/router'
import { expressRouteReverse } from '../../ui/pages/routes'
import { useBillers } from './BillersProvider'
import { type BillCountry, BillInput, type BillValues, noBillValues } from './BillInput'
import { pageWalletPayBillsVendorRoute } from './payBillsPages'

/**
 * Begins a payment with an empty form, or with what is known from an earlier one. Whoever only went back to the list finds
 * what was typed for the same company.
 */
export const useOpenVendor = () => {
  const input = useContext(BillInput)
  const [, navigate] = useLocation()
  return (country: BillCountry, id: string | number, known: Partial<BillValues> = {}) => {
    const vendorId = String(id)
    const { values } = input.get()
    const typed = values.country === country && values.vendorId === vendorId ? values : noBillValues
    input.setValues({ ...typed, country, vendorId, ...known })
    input.setErrors([])
    navigate(expressRouteReverse(pageWalletPayBillsVendorRoute, { vendorId }), { state: { country } })
  }
}

interface Vendor {
  /** What a Mexican company takes money for; empty for one in the United States. */
  readonly products: readonly BillPayProduct[]
  readonly usVendor?: USVendor | undefined
}

/** Whom the address names. */
export const useVendor = (): Vendor => {
  const { products, vendors } = useBillers()
  const { vendorId } = useRouteParams()
  const { country } = useHistoryEntry()
  const offered = products.filter(({ serviceID }) => country !== 'US' && String(serviceID) === vendorId)
  if (country === 'MX' || offered.length > 0) return { products: offered }
  return { products: [], usVendor: vendors.find(({ billerID }) => billerID === vendorId) }
}
