import { PARTNER_TYPE, TRANS_SUB_TYPE } from './enumerations.ts'
import type { Position } from './haversineDistance.ts'
import { fees } from './terms.ts'

type PartnerType = (typeof PARTNER_TYPE)[keyof typeof PARTNER_TYPE]

interface Partner {
  /** The same in all languages. */
  readonly name: string
  /** Whether the host hears only when it asks what became of an order. */
  readonly isAsked: boolean
  /** Whether an order that nobody has confirmed can be called off on its receipt. */
  readonly canCancel: boolean
  /** Where cash changes hands; null where nobody chooses a counter. */
  readonly counters: {
    readonly currencyCode: string
    /** In hundredths, whichever way the cash goes. */
    readonly fee: number
    /** How the host knows cash that is picked up there. */
    readonly payOutType: number
    /** Where the map begins until it is known where the user is. */
    readonly center: Position
  } | null
}

const inMexico = {
  currencyCode: 'MXN',
  fee: fees.mexicanCounter,
  payOutType: TRANS_SUB_TYPE.OTHER_WITHDRAWAL,
  center: { lat: 17, lng: -96 },
} as const

/** Old transactions name them. */
const formerPartner = { isAsked: false, canCancel: true, counters: null } as const

/** All that client and host know of those who move money for us. */
export const partners = {
  [PARTNER_TYPE.BTS]: {
    name: 'BTS',
    isAsked: false,
    canCancel: false,
    counters: { ...inMexico, payOutType: TRANS_SUB_TYPE['BTS_-_CSH_TO_CSA'] },
  },
  [PARTNER_TYPE.INPAMEX]: { name: 'InpaMex', isAsked: true, canCancel: true, counters: inMexico },
  [PARTNER_TYPE.SENDAH_REMIT]: {
    name: 'Sendah Remit',
    isAsked: true,
    canCancel: true,
    counters: {
      currencyCode: 'PHP',
      fee: 100_00,
      payOutType: TRANS_SUB_TYPE.OTHER_WITHDRAWAL,
      center: { lat: 14.56, lng: 121.2 },
    },
  },
  [PARTNER_TYPE.WESTERN_UNION_OBRIN]: {
    name: 'Western Union',
    isAsked: true,
    canCancel: false,
    counters: null,
  },
  [PARTNER_TYPE.WESTERN_UNION]: { ...formerPartner, name: 'Western Union' },
  [PARTNER_TYPE.UNION_BANK]: { ...formerPartner, name: 'Union Bank - Instapay' },
  [PARTNER_TYPE.BBVA]: { ...formerPartner, name: 'BBVA' },
  [PARTNER_TYPE.WELLS_FARGO]: { ...formerPartner, name: 'Wells Fargo' },
} as const satisfies Readonly<Record<PartnerType, Partner>>

type Partners = typeof partners
/** Those with counters. */
export type CounterPartner = {
  [Id in PartnerType]: Partners[Id]['counters'] extends null ? never : Id
}[PartnerType]
export type CounterCurrency = Partners[CounterPartner]['counters']['currencyCode']

const byID: Readonly<Record<number, Partner>> = partners

/** Records may name a partner whom this version doesn't know. */
export const partnerOf = (id: number | null | undefined) => byID[id ?? 0]
