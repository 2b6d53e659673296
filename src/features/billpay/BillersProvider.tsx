import { type ReactNode, useContext, useEffect, useEffectEvent, useRef, useState } from 'react'
import type { BillPayCatalogue, BillPayProduct, USVendor } from '../../../contract/billPay'
import { providedContext } from '../../core/contexts/providedContext'
import { useEvents } from '../../core/contexts/useEvents'
import { outcomeOf } from '../../core/services/outcomeOf'
import { request } from '../../core/services/request'
import { readCatalogue } from './billerLists'

interface Billers {
  /** The products of all companies in Mexico. */
  readonly products: readonly BillPayProduct[]
  /** The companies in the United States that the user has saved. */
  readonly vendors: readonly USVendor[]
  /** "failed" only if there is no list to show. */
  readonly state: 'loading' | 'loaded' | 'failed'
  readonly reload: () => void
  /** Adds a company to the list that was just saved. */
  readonly add: (vendor: USVendor) => void
}

const BillersContext = providedContext<Billers>()

export const useBillers = () => useContext(BillersContext)

/**
 * Loads the companies that the user can pay, for all steps of bill pay. Only the newest load counts. If it fails, the
 * previous list stays.
 */
export function BillersProvider({ children }: { readonly children: ReactNode }) {
  const [catalogue, setCatalogue] = useState<Required<BillPayCatalogue> | null>(null)
  const [hasFailed, setFailed] = useState(false)
  const addedLater = useRef<readonly USVendor[]>([])
  const newestLoad = useRef(0)

  const load = async () => {
    const turn = ++newestLoad.current
    addedLater.current = []
    const outcome = await outcomeOf<BillPayCatalogue>(request.get('/server/billpay/v2/products'))
    if (turn !== newestLoad.current) return
    setFailed(outcome.kind !== 'done')
    if (outcome.kind !== 'done') return
    const { MXproducts, USProducts } = readCatalogue(outcome.value)
    // A company that was saved during this load may be missing in the answer.
    const missing = addedLater.current.filter(
      ({ billerID }) => !USProducts.some((vendor) => vendor.billerID === billerID),
    )
    setCatalogue({ MXproducts, USProducts: [...missing, ...USProducts] })
  }

  const loadOnOpening = useEffectEvent(load)
  useEffect(() => {
    void loadOnOpening()
    return () => {
      newestLoad.current++
    }
  }, [])

  useEvents(({ name }) => {
    if (hasFailed && name === 'socket.connected') void load()
  })

  const { MXproducts: products = [], USProducts: vendors = [] } = catalogue ?? {}
  const billers: Billers = {
    products,
    vendors,
    state: catalogue ? 'loaded' : hasFailed ? 'failed' : 'loading',
    reload: () => {
      setFailed(false)
      void load()
    },
    add: (vendor) => {
      addedLater.current = [vendor, ...addedLater.current]
      setCatalogue((known) => {
        // A load may have added the company already.
        const others = known?.USProducts.filter(({ billerID }) => billerID !== vendor.billerID) ?? []
        return known && { ...known, USProducts: [vendor, ...others] }
      })
    },
  }
  return <BillersContext value={billers}>{children}</BillersContext>
}
