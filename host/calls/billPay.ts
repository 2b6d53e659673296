import type { BillPayCatalogue } from '../../contract/billPay.ts'
import { billPayCatalogue } from '../seed/billers.ts'
import type { SignedInCalls } from '../transport/restCalls.ts'

export const billPayCalls: SignedInCalls = {
  'GET /server/billpay/v2/products': (): BillPayCatalogue => billPayCatalogue,
}
