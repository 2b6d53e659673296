import { outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'

export interface PayCardEmployer {
  readonly employer: string
  readonly employerCity: string
  readonly payCardCoordinatorEmail: string
  readonly payCardCoordinatorName: string
}

export interface PayCardRequest extends PayCardEmployer {
  readonly userId: number
}

/** Asks the wallet's staff to contact the employer about the user's paycard. */
export const requestPayCard = (payCard: PayCardRequest, requestID: string) =>
  outcomeOf(request.post('/server/wallet/account/paycard/link/request').requestID(requestID).send(payCard))
