import type { Currency } from './currencies.ts'
import { PARTNER_TYPE, TRANS_SUB_TYPE } from './enumerations.ts'
import type { Position } from './haversineDistance.ts'
import { fees } from './terms.ts'

/** Nobody could pick up what no account holds. */
export type CounterCurrency = Extract<Currency, 'MXN' | 'PHP'>

/** Who is offered a way: users of editions with cash alone, or those of all others. */
interface Offer {
  readonly isForCashOnly: boolean
  /** No menu and no step offers it: it opens by the address of its details. */
  readonly isHidden: boolean
}

/** Where people choose a place at which cash changes hands. */
interface Counters {
  readonly currencyCode: CounterCurrency
  /** In hundredths, whichever way the cash goes. */
  readonly fee: number
  /** The sub-type of cash that is picked up there. */
  readonly payOutType: number
  /** Where the map begins until it is known where the user is. */
  readonly center: Position
  /** Null where no cash is paid out, or none is taken in. */
  readonly withdraw: Offer | null
  readonly deposit: Offer | null
}

interface Partner {
  /** The same in all languages. */
  readonly name: string
  /** Whether the host has to ask what became of an order. */
  readonly isAsked: boolean
  /** Whether an order that nobody has confirmed can be cancelled on its receipt. */
  readonly canCancel: boolean
  /** Null for a partner at whose counters nobody chooses a place. */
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

/** Old transactions name it. */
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

/** All that client and host know of partners, by `PARTNER_TYPE`. Records may name others, or none. */
export const partners: ReadonlyMap<number, Partner> = new Map(
  Object.entries(table).map(([id, partner]) => [Number(id), partner]),
)

/** How far BTS is with an order, in `partnerTransactionStateID`. */
export const btsStates = ['CPE', 'OCA', 'OFAC', 'ONP', 'OPA', 'OPE', 'ORE', 'ORJ', 'OSE', 'OVD'] as const
