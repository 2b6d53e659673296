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
 * Opens the payment form of a company, either empty or with the values of an earlier payment. If the user only went
 * back to the list and opens the same company again, the typed values are still there.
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
  /** The products of a Mexican company. Empty for a company in the United States. */
  readonly products: readonly BillPayProduct[]
  readonly usVendor?: USVendor | undefined
}

/** The company that the URL names. */
export const useVendor = (): Vendor => {
  const { products, vendors } = useBillers()
  const { vendorId } = useRouteParams()
  const { country } = useHistoryEntry()
  const offered = products.filter(({ serviceID }) => country !== 'US' && String(serviceID) === vendorId)
  if (country === 'MX' || offered.length > 0) return { products: offered }
  return { products: [], usVendor: vendors.find(({ billerID }) => billerID === vendorId) }
}
