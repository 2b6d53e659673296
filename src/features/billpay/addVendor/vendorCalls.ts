import type { FoundBiller, USVendor } from '../../../../contract/billPay'
import {
  errorKeyOf,
  oneKeyError,
  serverError,
  type ValidatedError,
} from '../../../../contract/ValidatedError'
import { type Outcome, outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'
import type { NewVendor } from './NewVendorInput'

export interface SearchRequest extends Pick<NewVendor, 'vendorAccountNumber' | 'vendorName' | 'vendorState'> {
  readonly userID: number
}

export interface AddRequest {
  readonly billerAccountNo: string
  readonly billerID: string
  readonly billerName: string
  readonly userID: number
}

export interface CheckVendorRequest extends NewVendor {
  readonly userId: number
}

/** In ms, for each attempt. */
const timeout = 10_000

export const vendorNotFound = oneKeyError('vendorNotFound')

/** The directory belongs to another company. A `serverError` means that the directory doesn't answer. */
const readSearchRefusal = (
  body: {
    readonly searchResult?: unknown
    readonly error?: ValidatedError
  } | null,
) => {
  if (body?.searchResult === 'not found') return vendorNotFound
  const isOutage = body?.error && errorKeyOf(body.error) === 'serverError'
  return isOutage ? oneKeyError('thirdPartyOutage') : body?.error
}

/** Searches the billers' directory. Some companies are in it twice, but are returned once. */
export const searchVendor = async (search: SearchRequest): Promise<Outcome<readonly FoundBiller[]>> => {
  const outcome = await outcomeOf<{ readonly searchResult?: readonly FoundBiller[] }>(
    request
      .get(`/server/billpay/v2/us/${search.userID}/searchVendor`)
      .query({ ...search })
      .timeout(timeout),
    readSearchRefusal,
  )
  if (outcome.kind !== 'done') return outcome
  if (!outcome.value.searchResult) return { kind: 'unanswered' }
  const known = new Set<string>()
  const billers = outcome.value.searchResult.filter(({ rpps_biller_id: id }) => {
    const isNew = !known.has(id)
    known.add(id)
    return isNew
  })
  return { kind: 'done', value: billers }
}

/** Saves a company from the directory for the user. */
export const addVendor = async (vendor: AddRequest, requestID: string): Promise<Outcome<USVendor>> => {
  const outcome = await outcomeOf<{ readonly addVendorResult: string; readonly vendor: USVendor }>(
    request
      .post(`/server/billpay/v2/us/${vendor.userID}/addVendor`)
      .requestID(requestID)
      .timeout(timeout)
      .send(vendor),
  )
  if (outcome.kind !== 'done') return outcome
  return outcome.value.addVendorResult === 'success'
    ? { kind: 'done', value: outcome.value.vendor }
    : { kind: 'refused', error: serverError }
}

/** Saves a company that is not in the directory. It is paid by check. */
export const addCheckVendor = async (
  vendor: CheckVendorRequest,
  requestID: string,
): Promise<Outcome<USVendor>> => {
  const outcome = await outcomeOf<{ readonly paperBiller?: USVendor }>(
    request.post('/server/billpay/v2/addPaperBiller').requestID(requestID).send(vendor),
  )
  if (outcome.kind !== 'done') return outcome
  const { paperBiller } = outcome.value
  return paperBiller ? { kind: 'done', value: paperBiller } : { kind: 'unanswered' }
}
