/** What a partner's papers say of a user, beside what the user's own record holds. */
export interface UserInfo {
  /** The kind of identity document, in words. */
  readonly userIdTypeDesc: string
  readonly IdNumber: string
}
