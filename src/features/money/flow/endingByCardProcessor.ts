import { TRANS_STATE } from '../../../../contract/enumerations'

const cardProcessorErrorKeys = ['galileo error', 'externalFundsUnavailable', 'DebitCardVelocityIssue']

/** For `endingOf`: if the card processor refuses a payment, the host cancels the transaction. */
export const endingByCardProcessor = (key: string) =>
  cardProcessorErrorKeys.includes(key) ? TRANS_STATE.CANCELED_FROM_INITIATED : undefined
