import { serviceScript } from '../../../core/services/serviceScript'

/** How Plaid's dialog is opened. The last four matter only in a browser. */
interface PlaidOptions {
  readonly token: string
  /** Goes on after the bank's own sign-in: the whole address to which that has led back. */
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
  /** The only account's id, as Plaid gave it before there could be several. */
  readonly account_id?: string | null
  readonly institution?: { readonly name?: string } | null
}

export interface Plaid {
  create(options: PlaidOptions): { open(): void; destroy(): void }
}

/** Loads Plaid's own script with the first linking. */
export const loadPlaid = serviceScript('Plaid', () => (globalThis as { Plaid?: Plaid }).Plaid)

/** Opens Plaid's dialog and gives the function that takes it away. What a dialog tells after its end counts no more. */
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
