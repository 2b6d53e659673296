import { PARTNER_TYPE, TRANS_SUB_TYPE } from '../../../../contract/enumerations'
import type { MessageId } from '../../../../contract/MessageId'
import type { EditionMetadata } from '../../../../contract/pageConfig'
import { partners } from '../../../../contract/partners'
import type { RouteParams } from '../../../ui/pages/Path'

export type CashDirection = 'deposit' | 'withdraw'

/** The settings that decide which methods an edition offers. */
type Edition = Pick<EditionMetadata, 'allowPHPDepositAndWithdraw' | 'hasOnlyCash'>

export interface CashMethod {
  readonly direction: CashDirection
  readonly currencyCode: string
  /** Which component of `MethodStep` offers this method. */
  readonly choice: 'linkedBank' | 'mexicanBank' | 'partner'
  /** How the host identifies the method. Missing if the client sends the host nothing. */
  readonly subType?: number
  readonly partner?: number
  /** What the next step asks for, and the title of that step. */
  readonly details?: 'none' | 'place' | 'receiver' | 'transfer'
  readonly title?: MessageId
  readonly isOffered: (edition: Edition) => boolean
  /** No menu and no step offers this method. It opens only by the URL of its details. */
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

/** All methods for deposits and withdrawals. Menus offer what this list has. */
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

/** Returns the method in a URL, whether it is offered or not. */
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
