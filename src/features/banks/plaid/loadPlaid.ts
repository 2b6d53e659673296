import { serviceScript } from '../../../core/services/serviceScript'

/** The options of Plaid's dialog. The last four matter only in a browser. */
interface PlaidOptions {
  readonly token: string
  /** The full URL to which the bank's own sign-in returned. With it, the dialog continues after that sign-in. */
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
  readonly accounts: readonly { readonly id: string }[]
  /** The id of the only account. Plaid used this field before it could return several accounts. */
  readonly account_id?: string | null
  readonly institution?: { readonly name?: string } | null
}

export interface Plaid {
  create(options: PlaidOptions): { open(): void; destroy(): void }
}

/** Loads Plaid's script when it is first needed. */
export const loadPlaid = serviceScript('Plaid', () => (globalThis as { Plaid?: Plaid }).Plaid)

/** Opens Plaid's dialog and returns a function that closes it. Events of a dialog that has ended are ignored. */
export const openPlaid = (plaid: Plaid, { onEvent, onExit, onSuccess, ...options }: PlaidOptions) => {
  let isOver = false
  const unlessOver =
    <Given extends readonly unknown[]>(tell: (...given: Given) => void, endsIt: boolean) =>
    (...given: Given) => {
      if (isOver) return
      isOver = endsIt
      tell(...given)
    }
  const dialog = plaid.create({
    ...options,
    onEvent: unlessOver(onEvent, false),
    onExit: unlessOver(onExit, true),
    onSuccess: unlessOver(onSuccess, true),
  })
  dialog.open()
  return () => {
    isOver = true
    dialog.destroy()
  }
}
