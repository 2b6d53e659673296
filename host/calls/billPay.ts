/** Lists the companies whose bills the user can pay. */

import type { BillPayCatalogue } from '../../contract/billPay.ts'
import { mexicanProducts } from '../seed/billers.ts'
import type { SignedInCalls } from '../transport/restCalls.ts'

export const billPayCalls: SignedInCalls = {
  'GET /server/billpay/v2/products': ({ host, user }): BillPayCatalogue => ({
    MXproducts: mexicanProducts,
    USProducts: host.records.savedBillers.get(user.id) ?? [],
  }),
}
