import type { ContactEntry } from '../ContactEntry'

/** Another user, as the host describes them to people who have their e-mail address or phone number. */
export interface Recipient {
  readonly appID: number
  readonly publicID: string
  readonly userID: number
}

/** What a flow stores about the other person. */
export interface RecipientValues {
  /** The e-mail address or mobile number, as typed or picked. */
  readonly handle: string
  /** The contact that was picked from the list. Null if the handle was typed. */
  readonly contact: ContactEntry | null
  readonly counterParty: Recipient | null
  /** The accounts that the handle may belong to. The user chooses one of them. Empty if there is nothing to choose. */
  readonly counterPartyList: readonly Recipient[]
}

export const noRecipient: RecipientValues = {
  handle: '',
  contact: null,
  counterParty: null,
  counterPartyList: [],
}
