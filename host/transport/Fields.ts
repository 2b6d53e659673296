import { refuse } from './Refusal.ts'

/** The fields of a request. Each is checked when it is read. If it is wrong, its name is the error key. */
export class Fields {
  readonly #values: Readonly<Record<string, unknown>>

  constructor(values: unknown) {
    this.#values = typeof values === 'object' && values !== null ? { ...values } : {}
  }

  has(name: string) {
    return this.#values[name] !== undefined && this.#values[name] !== null
  }

  /** Accepts text too, because a query contains numbers as text. */
  number(name: string): number {
    const value = Number(this.#values[name] ?? Number.NaN)
    return Number.isFinite(value) ? value : refuse(name)
  }

  integer(name: string): number {
    const value = this.number(name)
    return Number.isSafeInteger(value) ? value : refuse(name)
  }

  text(name: string): string {
    const value = this.#values[name]
    return typeof value === 'string' && value.trim() !== '' ? value.trim() : refuse(name)
  }

  /** For passwords. Every character counts, so spaces are not removed. */
  password(name: string): string {
    const value = this.#values[name]
    return typeof value === 'string' ? value : refuse(name)
  }

  optionalText(name: string): string {
    const value = this.#values[name]
    if (value === undefined || value === null) return ''
    return typeof value === 'string' ? value.trim() : refuse(name)
  }

  flag(name: string) {
    return this.#values[name] === true || this.#values[name] === 'true'
  }

  list(name: string): unknown[] {
    const value = this.#values[name]
    return Array.isArray(value) ? value : refuse(name)
  }

  value(name: string): unknown {
    return this.#values[name]
  }

  /** The fields of an object inside the request. If the object is missing, so are all of its fields. */
  part(name: string) {
    return new Fields(this.#values[name])
  }

  /** A positive amount of money, in hundredths. */
  cents(name: string): number {
    const amount = this.#values[name]
    if (typeof amount !== 'number') return refuse(name)
    const cents = Math.round(amount * 100)
    return Number.isSafeInteger(cents) && cents > 0 && Math.abs(cents / 100 - amount) < 1e-9
      ? cents
      : refuse(name)
  }

  /** The same for money that goes out, which is sent as a negative amount. */
  centsOut(name: string): number {
    const amount = this.#values[name]
    return new Fields({ [name]: typeof amount === 'number' ? -amount : amount }).cents(name)
  }
}
