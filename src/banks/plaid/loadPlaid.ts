/** How Plaid's dialog is opened. The last four matter only in a browser. */
export interface PlaidOptions {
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

let loading: Promise<Plaid> | undefined

/** A script that is late still counts for the next try; one that failed is asked for again. */
const scriptAt = (address: string) => {
  loading ??= new Promise<Plaid>((resolve, reject) => {
    const fail = () => {
      loading = undefined
      reject(new Error('The script of Plaid did not load.'))
    }
    const script = document.createElement('script')
    script.src = address
    script.onload = () => {
      const { Plaid: plaid } = globalThis as { Plaid?: Plaid }
      if (plaid) resolve(plaid)
      else fail()
    }
    script.onerror = fail
    document.head.append(script)
  })
  return loading
}

/** After that the user may rather go another way. */
const patience = 15_000

/** Loads Plaid's own script with the first linking. */
export const loadPlaid = (address: string) =>
  new Promise<Plaid>((resolve, reject) => {
    scriptAt(address).then(resolve, reject)
    setTimeout(() => reject(new Error('The script of Plaid is late.')), patience)
  })
