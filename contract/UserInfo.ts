/** What partners' receipts print about the user. Fields that the user has never filled in are empty. */
export interface UserInfo {
  readonly appID: number
  readonly addressCountryCode: string
  /** The type of the identity document, in words. */
  readonly userIdTypeDesc: string
  readonly IdNumber: string
  /** Begins with the day, "2031-08-31". */
  readonly documentExpirationDate: string
  /** Begins with the day, "1990-03-31". */
  readonly birthDate: string
  readonly birthCountry: string
  readonly nationality: string
  readonly employer?: string
  /** An id of `fundSources`; 0 for none. */
  readonly fundSource: number
  /** An id of `workNatures`; 0 for none. */
  readonly workNature: number
  readonly TIN?: string
  readonly permanentStreet: string
  readonly permanentNeighborhood: string
  readonly permanentLocality: string
  readonly permanentRegion: string
  readonly permanentPostCode: string
  readonly permanentCountry: string
}
