import type { Currency } from './currencies.ts'
import { PARTNER_TYPE, TRANS_SUB_TYPE } from './enumerations.ts'
import type { Position } from './haversineDistance.ts'
import { fees } from './terms.ts'

/** The currencies that partners pay out. Accounts must be able to hold them. */
export type CounterCurrency = Extract<Currency, 'MXN' | 'PHP'>

/** Which users are offered a deposit or withdrawal at a partner's counters. */
interface Offer {
  readonly isForCashOnly: boolean
  /** Not offered in any menu or step. Users reach it only by its URL. */
  readonly isHidden: boolean
}

/** The counters of a partner, if the user chooses one of them. */
interface Counters {
  readonly currencyCode: CounterCurrency
  /** In hundredths. The same for deposits and withdrawals. */
  readonly fee: number
  /** The `transSubTypeID` of withdrawals at these counters. */
  readonly payOutType: number
  /** The centre of the map until the user's position is known. */
  readonly center: Position
  /** Null if users can't withdraw cash there. The same holds for `deposit`. */
  readonly withdraw: Offer | null
  readonly deposit: Offer | null
}

interface Partner {
  /** The same in all languages. */
  readonly name: string
  /** Whether the host must ask the partner for the state of an order. */
  readonly isAsked: boolean
  /** Whether the user can cancel an unconfirmed order on its receipt. */
  readonly canCancel: boolean
  /** Null if users don't choose a counter of this partner. */
  readonly counters: Counters | null
}

const offered = { isForCashOnly: false, isHidden: false }
const hidden = { isForCashOnly: false, isHidden: true }

const inMexico = {
  currencyCode: 'MXN',
  fee: fees.mexicanCounter,
  payOutType: TRANS_SUB_TYPE.OTHER_WITHDRAWAL,
  center: { lat: 17, lng: -96 },
} as const

/** No longer offered, but old transactions refer to it. */
const former = { isAsked: false, canCancel: true, counters: null }

type PartnerID = (typeof PARTNER_TYPE)[keyof typeof PARTNER_TYPE]

const table: Readonly<Record<PartnerID, Partner>> = {
  [PARTNER_TYPE.BTS]: {
    name: 'BTS',
    isAsked: false,
    canCancel: false,
    counters: {
      ...inMexico,
      payOutType: TRANS_SUB_TYPE['BTS_-_CSH_TO_CSA'],
      withdraw: hidden,
      deposit: null,
    },
  },
  [PARTNER_TYPE.INPAMEX]: {
    name: 'InpaMex',
    isAsked: true,
    canCancel: true,
    counters: { ...inMexico, withdraw: offered, deposit: hidden },
  },
  [PARTNER_TYPE.SENDAH_REMIT]: {
    name: 'Sendah Remit',
    isAsked: true,
    canCancel: true,
    counters: {
      currencyCode: 'PHP',
      fee: 100_00,
      payOutType: TRANS_SUB_TYPE.OTHER_WITHDRAWAL,
      center: { lat: 14.56, lng: 121.2 },
      withdraw: hidden,
      deposit: { isForCashOnly: true, isHidden: true },
    },
  },
  [PARTNER_TYPE.WESTERN_UNION_OBRIN]: {
    name: 'Western Union',
    isAsked: true,
    canCancel: false,
    counters: null,
  },
  [PARTNER_TYPE.WESTERN_UNION]: { ...former, name: 'Western Union' },
  [PARTNER_TYPE.UNION_BANK]: { ...former, name: 'Union Bank - Instapay' },
  [PARTNER_TYPE.BBVA]: { ...former, name: 'BBVA' },
  [PARTNER_TYPE.WELLS_FARGO]: { ...former, name: 'Wells Fargo' },
}

/** All partners by `PARTNER_TYPE`. A transaction may also have an unknown partner type, or none. */
export const partners: ReadonlyMap<number, Partner> = new Map(
  Object.entries(table).map(([id, partner]) => [Number(id), partner]),
)

/** The states of an order at BTS, as in `partnerTransactionStateID`. */
export const btsStates = ['CPE', 'OCA', 'OFAC', 'ONP', 'OPA', 'OPE', 'ORE', 'ORJ', 'OSE', 'OVD'] as const
