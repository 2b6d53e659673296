import type { ApolloClient } from '@apollo/client'
import accountQuery from '../../../contract/documents/AccountQuery.graphql'
import reloadQuery from '../../../contract/documents/ReloadQuery.graphql'
import { ACCOUNT_STATUS } from '../../../contract/enumerations'
import type { User, UserAccount } from '../../../contract/records'
import { transactionsPerPage } from '../../../contract/transactionsPerPage'
import { cacheUpdates } from '../../core/graphql/cacheUpdates'
import { localFields } from '../../core/graphql/makeCache'
import { writeRecord } from '../../core/graphql/writeRecord'
import { currentSession } from '../../core/services/currentSession'

export class AccountNotApproved extends Error {}

const usable: readonly number[] = [ACCOUNT_STATUS.APPROVED, ACCOUNT_STATUS.APPROVED_PENDING_EMBOSSING]

/**
 * Call this with an account's newest transactions. If the cache doesn't have the oldest of them, or had it in an older
 * place, more may be missing in between, so the account's lists are loaded again from the start. Only the oldest one
 * shows this: the cache may have newer ones because the user has just made them.
 */
const noticeGap = (
  { cache }: ApolloClient,
  { accounts }: User,
  { id, transactions }: Pick<UserAccount, 'id' | 'transactions'>,
) => {
  const oldest = transactions.flat()[transactionsPerPage - 1]
  const known = accounts.find((account) => account.id === id)?.transactions
  if (oldest && !known?.some(({ sortDate }) => sortDate === oldest.sortDate)) {
    writeRecord(cache, { ...localFields.UserAccount, __typename: 'UserAccount', id })
  }
}

/** Repeats the query if the host has pushed events in the meantime, because the answer may be older than these. */
export const newestAnswer = async <Answer>(ask: () => Promise<Answer>): Promise<Answer> => {
  const { count } = cacheUpdates
  const answer = await ask()
  return count === cacheUpdates.count ? answer : newestAnswer(ask)
}

/** In ms, for each attempt. The user is waiting, and can press again. */
const patience = 10_000

/** Loads an account into the cache. Fails if the account is not approved. */
export const fetchAccount = async (client: ApolloClient, user: User, accountID: number) => {
  const known = user.accounts.find((account) => account.accountID === accountID)
  if (known && !usable.includes(known.accountStatusID)) throw new AccountNotApproved()

  const variables = { accountID, userID: user.id }
  const { data, error } = await newestAnswer(() =>
    client.query({
      query: accountQuery,
      variables,
      fetchPolicy: 'network-only',
      context: { attempts: 2, patience },
    }),
  )
  if (!data?.account) throw error ?? new Error('The account has no answer.')
  noticeGap(client, user, data.account)
}

/** Makes one of the user's accounts the active one. It must be in the cache already. */
export const selectAccount = ({ cache }: ApolloClient, userID: number, accountID: number) =>
  cache.modify({
    id: `User:${userID}`,
    fields: { activeAccount: () => ({ __ref: `UserAccount:${accountID}` }) },
  })

/** Loads what the client may have missed. If the user signs out in the meantime, errors are ignored. */
export const reloadUser = async (client: ApolloClient, user: User, accountID: number) => {
  const session = currentSession.changes
  const variables = { accountID, publicID: user.publicID, userID: user.id }
  try {
    const { data } = await newestAnswer(() =>
      client.query({ query: reloadQuery, variables, fetchPolicy: 'network-only' }),
    )
    for (const account of data?.user?.accounts ?? []) noticeGap(client, user, account)
  } catch (error) {
    if (session === currentSession.changes) throw error
  }
}
