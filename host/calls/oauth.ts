/** Lets another application ask the user for permission to act for them. */

import { randomBytes } from 'node:crypto'
import { oneKeyError } from '../../contract/ValidatedError.ts'
import { type Mutations, type Queries, signedInUser } from '../transport/graphqlCalls.ts'
import { refuse } from '../transport/Refusal.ts'

/**
 * Describes a registered application and answers its request for permission. The mutation needs a
 * signed-in user and checks the client, the URL, the response type and the scope before it looks
 * at the user's decision.
 */
export const oauthQueries: Queries = {
  oAuthClient: ({ clientID }: { clientID: string }, { host }) => host.records.oauthClients.get(clientID),
}

interface Grant {
  readonly allow: boolean
  readonly client_id?: string | null
  readonly redirect_uri?: string | null
  readonly response_type?: string | null
  readonly scope?: string | null
  readonly state?: string | null
  readonly userId?: number | string | null
}

export const oauthMutations: Mutations = {
  /** Sends the user back only to a URL that the other application has registered. */
  GrantImplicitOAuthPermissions: (grant: Grant, caller) => {
    // An id sent as text is converted, so "12" becomes 12; a missing, empty or zero id is passed
    // on as undefined.
    signedInUser(caller, grant.userId ? Number(grant.userId) : undefined)
    const client = caller.host.records.oauthClients.get(grant.client_id ?? '') ?? refuse('client_id')
    // Compares whole strings, so a registered URL with an added slash or query is refused.
    const redirect_uri =
      client.redirectURIs.find((uri) => uri === grant.redirect_uri) ?? refuse('redirect_uri')
    if (grant.response_type !== 'token') refuse('response_type')
    if (grant.scope !== 'transfer_money') refuse('scope')

    const answer = { redirect_uri, scope: grant.scope, state: grant.state }
    // A denial is an answer too, not a refusal: it carries the URL and the state along with the
    // error. A granted token has 32 characters, from 24 random bytes.
    return grant.allow
      ? { ...answer, access_token: randomBytes(24).toString('base64url') }
      : { ...answer, error: oneKeyError('userDenied') }
  },
}
