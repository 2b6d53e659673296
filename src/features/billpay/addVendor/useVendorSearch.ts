import { useContext, useLayoutEffect, useState } from 'react'
import { oneKeyError } from '../../../../contract/ValidatedError'
import { UserContext } from '../../../core/contexts/contexts'
import { useStepInput } from '../../../ui/forms/InputContext'
import { useForm } from '../../../ui/forms/useForm'
import { useLocation } from '../../../ui/pages/router'
import { pageWalletPayBillsAddVendorSelectRoute } from '../payBillsPages'
import { NewVendorInput, type NewVendorValues, noVendor } from './NewVendorInput'
import { type SearchRequest, searchVendor, vendorNotFound } from './vendorCalls'

const maximalHints = 3

/**
 * Searches for a company by the details on its bill. Each visit starts with an empty form, and counts failed searches
 * from zero.
 */
export function useVendorSearch() {
  const { id: userID } = useContext(UserContext)
  const [, navigate] = useLocation()
  const input = useStepInput(NewVendorInput)
  useLayoutEffect(() => input.setValues(noVendor), [input])
  const [misses, setMisses] = useState(0)

  const form = useForm<NewVendorValues, SearchRequest>({
    name: 'wallet.payBills.vendor.add',
    values: input,
    canBeLeft: true,
    validate: async (values) => (await import('./vendorSchemas')).validateSearch({ ...values, userID }),
    submit: async (search) => {
      const outcome = await searchVendor(search)
      if (outcome.kind === 'done') {
        input.setValues({ found: { accountNumber: search.vendorAccountNumber, billers: outcome.value } })
        navigate(pageWalletPayBillsAddVendorSelectRoute)
        return undefined
      }
      if (outcome.kind !== 'refused' || outcome.error !== vendorNotFound) return outcome
      setMisses(misses + 1)
      return misses < maximalHints ? { kind: 'refused', error: oneKeyError('vendorStateErr') } : undefined
    },
  })
  return { form, hasMissed: misses > 0, isNotFound: misses > maximalHints }
}
