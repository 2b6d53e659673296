import { errorKeyOf, serverError, type ValidatedError } from '../../../../contract/ValidatedError'
import { type Outcome, outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'
import type { Recipient, RecipientValues } from './Recipient'

interface FindUserQuery {
  /** In the form in which the host stores it. */
  readonly handle: string
  readonly knownCounterpartyAppID: number | null
  readonly sessionUserId: number
  /** Whether to search in all editions or only in the user's own. */
  readonly allowAcrossApps: boolean
}

export interface FindUserAnswer {
  readonly user?: Recipient
  readonly users?: readonly Recipient[]
}

/** Asks the host who has an e-mail address or mobile number. */
export const findUser = ({
  allowAcrossApps,
  handle,
  knownCounterpartyAppID,
  sessionUserId,
}: FindUserQuery) => {
  const isEmail = handle.includes('@')
  return outcomeOf<FindUserAnswer | null>(
    request
      .get('/server/user/find')
      .query({
        // Without the "+", a host may read the number as one of the user's own country.
        handle: isEmail ? handle : `+${handle}`,
        sessionUserId,
        ...(allowAcrossApps ? { allowAcrossApps } : { [isEmail ? 'email' : 'phone']: handle }),
        ...(knownCounterpartyAppID && { knownCounterpartyAppID }),
      })
      .timeout(30_000),
  )
}

export type Found =
  | ({ readonly kind: 'found' } & Pick<RecipientValues, 'counterParty' | 'counterPartyList'>)
  /** Nobody has this e-mail address or number. */
  | { readonly kind: 'unknown'; readonly handleType: 'email' | 'phone' }
  | { readonly kind: 'refused'; readonly error: ValidatedError }
  | { readonly kind: 'unanswered' }

/** Reads the host's answer for a user of the edition `appId`. */
export const foundIn = (
  outcome: Outcome<FindUserAnswer | null>,
  {
    appId,
    knownCounterpartyAppID,
    sessionUserId,
  }: Pick<FindUserQuery, 'knownCounterpartyAppID' | 'sessionUserId'> & { readonly appId: number },
): Found => {
  if (outcome.kind === 'unanswered') return outcome
  if (outcome.kind === 'refused') {
    const key = errorKeyOf(outcome.error)
    const isUnknown = outcome.error.details[0]?.type === 'any.invalid' && (key === 'email' || key === 'phone')
    return isUnknown ? { kind: 'unknown', handleType: key } : outcome
  }
  const { user, users = [] } = outcome.value ?? {}
  const others = users.filter(({ userID }) => userID !== sessionUserId).map(recipientOf)
  if (others.length > 0) return { kind: 'found', counterParty: null, counterPartyList: others }
  if (!user?.userID) return { kind: 'refused', error: serverError }
  // An account in another edition is used without a question only if the user picked exactly this account.
  return user.appID !== (knownCounterpartyAppID ?? appId)
    ? { kind: 'found', counterParty: null, counterPartyList: [recipientOf(user)] }
    : { kind: 'found', counterParty: recipientOf(user), counterPartyList: [] }
}

const recipientOf = ({ appID, publicID, userID }: Recipient): Recipient => ({ appID, publicID, userID })
