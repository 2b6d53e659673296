import { serviceScript } from '../../app/services/serviceScript'

/** How Plaid's dialog is opened. The last four matter only in a browser. */
interface PlaidOptions {
  readonly token: string
  /** Goes on after the bank's own sign-in, which has given this id. Plaid itself may want the whole address: to be tried. */
  readonly receivedRedirectUri?: string | undefined
  readonly onEvent: (name: string) => void
  readonly onExit: (error: PlaidError | null) => void
  readonly onSuccess: (publicToken: string, account: PlaidAccount) => void
  readonly clientName?: string
  readonly env?: 'production' | 'development' | 'sandbox'
  readonly language?: string
  readonly product?: readonly string[]
}

export interface PlaidError {
  readonly oauth_state_id?: string
}

export interface PlaidAccount {
  readonly account_id: string
  readonly institution?: { readonly name?: string } | null
}

export interface PlaidLink {
  open(): void
  /** Takes the dialog away without a word. */
  destroy(): void
}

export interface Plaid {
  create(options: PlaidOptions): PlaidLink
}

/** Loads Plaid's own script with the first linking. */
export const loadPlaid = serviceScript('Plaid', () => (globalThis as { Plaid?: Plaid }).Plaid)
