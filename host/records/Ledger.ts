/** Who can hold money: an account (by its id), or a party outside the wallet. */
type Holder = number | 'outside' | 'fees' | 'exchange'

export interface Posting {
  readonly holder: Holder
  readonly currencyCode: string
  readonly cents: number
}

/** Holds all money as postings. Every movement has two sides, so the postings in a currency always add up to zero. */
export class Ledger {
  readonly #postings = new Map<Holder, Posting[]>()

  post(postings: readonly Posting[]) {
    const currencies = new Set(postings.map(({ currencyCode }) => currencyCode))
    for (const currencyCode of currencies) {
      if (sumOf(postings, currencyCode) !== 0)
        throw new Error(`The postings in ${currencyCode} do not balance.`)
    }
    for (const posting of postings) {
      if (!Number.isSafeInteger(posting.cents)) throw new Error('Money moves in whole hundredths.')
      const earlier = this.#postings.get(posting.holder)
      if (earlier) earlier.push(posting)
      else this.#postings.set(posting.holder, [posting])
    }
  }

  centsOf(holder: Holder, currencyCode: string) {
    return sumOf(this.#postings.get(holder) ?? [], currencyCode)
  }

  currenciesOf(holder: Holder) {
    return new Set(this.#postings.get(holder)?.map(({ currencyCode }) => currencyCode))
  }

  holders() {
    return [...this.#postings.keys()]
  }
}

export const sumOf = (postings: readonly Omit<Posting, 'holder'>[], currencyCode: string) =>
  postings.reduce((sum, posting) => (posting.currencyCode === currencyCode ? sum + posting.cents : sum), 0)
