import { PARTNER_TYPE, TRANS_SUB_TYPE } from '../../../../contract/enumerations'
import type { MessageId } from '../../../../contract/MessageId'
import type { EditionMetadata } from '../../../../contract/pageConfig'
import { partners } from '../../../../contract/partners'
import type { RouteParams } from '../../../ui/pages/Path'

export type CashDirection = 'deposit' | 'withdraw'

/** What tells which edition offers a way. */
type Edition = Pick<EditionMetadata, 'allowPHPDepositAndWithdraw' | 'hasOnlyCash'>

export interface CashMethod {
  readonly direction: CashDirection
  readonly currencyCode: string
  /** Names its choices, which `MethodStep` draws. */
  readonly choice: 'linkedBank' | 'mexicanBank' | 'partner'
  /** How the host knows a method that is sent from here. */
  readonly subType?: number
  readonly partner?: number
  /** What a chosen method still has to know, and the title of the step that asks for it. */
  readonly details?: 'none' | 'place' | 'receiver' | 'transfer'
  readonly title?: MessageId
  readonly isOffered: (edition: Edition) => boolean
  /** No menu and no step offers it: it opens by the address of its details. */
  readonly isHidden?: boolean
}

const hasOnlyCash: CashMethod['isOffered'] = (edition) => edition.hasOnlyCash === true
const hasBanks: CashMethod['isOffered'] = (edition) => !hasOnlyCash(edition)
const hasPesosForFamily: CashMethod['isOffered'] = ({ allowPHPDepositAndWithdraw = false }) =>
  allowPHPDepositAndWithdraw

const { WESTERN_UNION_OBRIN } = PARTNER_TYPE

const bank = { choice: 'linkedBank', subType: TRANS_SUB_TYPE.ACH, details: 'none' } as const

const methodsAtCounters = [...partners].flatMap(([partner, { counters }]) =>
  (['deposit', 'withdraw'] as const).flatMap((direction): CashMethod[] => {
    const offer = counters?.[direction]
    if (!offer) return []
    const isPickUp = direction === 'withdraw'
    return [
      {
        direction,
        currencyCode: counters.currencyCode,
        choice: 'partner',
        subType: isPickUp ? counters.payOutType : TRANS_SUB_TYPE.CASH,
        partner,
        details: 'place',
        title: isPickUp ? 'global.View nearby locations' : 'cash_in_location',
        isOffered: offer.isForCashOnly ? hasOnlyCash : hasBanks,
        isHidden: offer.isHidden,
      },
    ]
  }),
)

/** Every way to bring money in and to take it out. Menus offer what stands here. */
const cashMethods: readonly CashMethod[] = [
  {
    ...bank,
    direction: 'deposit',
    currencyCode: 'USD',
    title: 'global.Bank Deposit',
    isOffered: hasBanks,
  },
  {
    direction: 'deposit',
    currencyCode: 'PHP',
    choice: 'partner',
    subType: TRANS_SUB_TYPE.WU_OBRIN_DEPOSIT,
    partner: WESTERN_UNION_OBRIN,
    details: 'transfer',
    title: 'global.Cash In',
    isOffered: hasPesosForFamily,
  },
  {
    ...bank,
    direction: 'withdraw',
    currencyCode: 'USD',
    title: 'global.Bank Withdrawal',
    isOffered: hasBanks,
  },
  {
    direction: 'withdraw',
    currencyCode: 'PHP',
    choice: 'partner',
    subType: TRANS_SUB_TYPE.OTHER_WITHDRAWAL,
    partner: WESTERN_UNION_OBRIN,
    details: 'receiver',
    title: 'global.Receiver Details',
    isOffered: hasPesosForFamily,
  },
  ...methodsAtCounters,
  { direction: 'deposit', currencyCode: 'MXN', choice: 'mexicanBank', isOffered: hasBanks },
]

export const cashMethodsFor = (edition: Edition, direction: CashDirection, currencyCode: string) =>
  cashMethods.filter(
    (method) =>
      method.direction === direction &&
      method.currencyCode === currencyCode &&
      !method.isHidden &&
      method.isOffered(edition),
  )

/** The method of which an address asks the details, offered or not. */
export const cashMethodAt = (
  direction: CashDirection,
  { currencyCode, partner = '', subType }: RouteParams,
) =>
  cashMethods.find(
    (method) =>
      method.direction === direction &&
      method.currencyCode === currencyCode &&
      method.subType === Number(subType) &&
      (method.partner ?? 0) === Number(partner),
  )
