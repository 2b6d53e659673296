import { TRANS_TYPE } from '../../../../contract/enumerations'
import type { AccountTransaction } from '../../../../contract/records'

const isConversion = ({ transTypeID }: AccountTransaction) => transTypeID === TRANS_TYPE.CURRENCY_CONVERSION

/**
 * The views of the activity list, by the name in their URL. `direction` is the end of the names of the lists that the
 * view loads.
 */
export const activityTabs = {
  all: { textId: 'global.Money_All', direction: '', isShown: () => true },
  'money-in': {
    textId: 'global.Money_In',
    direction: 'MoneyIn',
    isShown: (transaction: AccountTransaction) => transaction.amount > 0 && !isConversion(transaction),
  },
  'money-out': {
    textId: 'global.Money_Out',
    direction: 'MoneyOut',
    isShown: (transaction: AccountTransaction) => transaction.amount < 0 && !isConversion(transaction),
  },
} as const

export type ActivityTab = keyof typeof activityTabs
