import { TRANS_SUB_TYPE } from '../../../contract/enumerations'
import type { EditionMetadata } from '../../../contract/pageConfig'
import { APP_ID_OBRIN } from '../../locale/editions/appIds'

export type CashDirection = 'deposit' | 'withdraw'

interface CashMethod {
  readonly direction: CashDirection
  readonly currencyCode: string
  /** Names its choices, which `MethodStep` draws. */
  readonly choice: 'linkedBank' | 'mexicanBank'
  /** For a method that is sent from here: how the host knows it, and the title of the step that does so. */
  readonly subType?: number
  readonly title?: string
  readonly isOffered: (metadata: Pick<EditionMetadata, 'appId'>) => boolean
}

const isOutsideObrin: CashMethod['isOffered'] = ({ appId }) => appId !== APP_ID_OBRIN

/** Every way to bring money in and to take it out. Menus offer what stands here. */
const cashMethods: readonly CashMethod[] = [
  {
    direction: 'deposit',
    currencyCode: 'USD',
    choice: 'linkedBank',
    subType: TRANS_SUB_TYPE.ACH,
    title: 'global.Bank Deposit',
    isOffered: isOutsideObrin,
  },
  { direction: 'deposit', currencyCode: 'MXN', choice: 'mexicanBank', isOffered: isOutsideObrin },
  {
    direction: 'withdraw',
    currencyCode: 'USD',
    choice: 'linkedBank',
    subType: TRANS_SUB_TYPE.ACH,
    title: 'global.Bank Withdrawal',
    isOffered: isOutsideObrin,
  },
]

export const cashMethodsFor = (
  metadata: Pick<EditionMetadata, 'appId'>,
  direction: CashDirection,
  currencyCode: string,
) =>
  cashMethods.filter(
    (method) =>
      method.direction === direction && method.currencyCode === currencyCode && method.isOffered(metadata),
  )

/** `subType` comes from an address. */
export const cashMethodTitle = (direction: CashDirection, subType: string | undefined) =>
  cashMethods.find((method) => method.direction === direction && method.subType === Number(subType))?.title
