import type { ContactEntry } from '../ContactEntry'

/** Another user, as the host names them to whoever knows their address or number. */
export interface Recipient {
  readonly appID: number
  readonly publicID: string
  readonly userID: number
}

/** What a flow keeps of the person with whom money is exchanged. */
export interface RecipientValues {
  /** The e-mail address or mobile number, as typed or picked. */
  readonly handle: string
  /** Who was picked from the list; null for a handle that was typed. */
  readonly contact: ContactEntry | null
  readonly counterParty: Recipient | null
  /** Whom the handle may mean; the user chooses. Empty once there is no question. */
  readonly counterPartyList: readonly Recipient[]
}

export const noRecipient: RecipientValues = {
  handle: '',
  contact: null,
  counterParty: null,
  counterPartyList: [],
}
