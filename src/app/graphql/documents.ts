/*
 * Gives the imported GraphQL documents the types of their results and variables, so that Apollo
 * can infer both wherever a document is used. The types are written by hand beside each document,
 * so a change to a selection or variable in a `.graphql` file needs the same change here.
 */
import type { TypedDocumentNode } from '@apollo/client'
import accountQueryDocument from '../../../contract/documents/AccountQuery.graphql'
import credentialsTakenDocument from '../../../contract/documents/CredentialsTakenQuery.graphql'
import reloadQueryDocument from '../../../contract/documents/ReloadQuery.graphql'
import signOutDocument from '../../../contract/documents/SignOut.graphql'
import userQueryDocument from '../../../contract/documents/UserQuery.graphql'
import visitorQueryDocument from '../../../contract/documents/VisitorQuery.graphql'
import type { CredentialsTaken, User, UserAccount } from '../../../contract/records'
import type { ValidatedError } from '../../../contract/ValidatedError'

/** The account and the user that a query is about; both 0 while nobody is signed in. */
export interface UserBase {
  readonly accountID: number
  readonly userID: number
}

/**
 * `user` can be null, so callers have to handle an answer without a user.
 */
export const userQuery: TypedDocumentNode<{ user: User | null }, UserBase> = userQueryDocument
/** The host's view of someone who has not signed in. */
export const visitorQuery: TypedDocumentNode<
  { user: { address: { countryCode: string } } | null },
  Record<string, never>
> = visitorQueryDocument
export const accountQuery: TypedDocumentNode<{ account: UserAccount | null }, UserBase> = accountQueryDocument
/**
 * Takes the public id on top of the two ids that the other user queries need.
 */
export const reloadQuery: TypedDocumentNode<{ user: User | null }, UserBase & { publicID: string }> =
  reloadQueryDocument
/**
 * Both `email` and `phone` are optional, so a caller can ask about one of them alone.
 */
export const credentialsTakenQuery: TypedDocumentNode<
  { credentialsTaken: CredentialsTaken },
  { appId: number; email?: string; phone?: string }
> = credentialsTakenDocument
/**
 * A refusal arrives as `error` inside the data, so a request that succeeds may still carry one.
 */
export const signOutMutation: TypedDocumentNode<
  { SignOut: { error: ValidatedError | null } },
  Record<string, never>
> = signOutDocument
