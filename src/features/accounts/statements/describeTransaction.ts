/*
 * Turns one transaction into a single line of statement text. The line joins the transaction type,
 * the other side and the transaction's own description with " - ", drops the parts that are empty
 * and then shrinks each run of whitespace, line breaks included, to one space. The other side is
 * found through a map from mapPartnerTransactions, which the caller builds beforehand and passes
 * in with the accounts.
 */
import { TRANS_TYPE } from '../../../../contract/enumerations'
import type { MessageId } from '../../../../contract/MessageId'
import type { StatementData } from '../../../../contract/StatementData'
import { getAccountDisplayName } from '../accountNames'
import { transTypeTextId } from '../transactions/transactionTextIds'
import type { AccountsMapping, StatementTransaction } from './accountsMapping'

type FormatMessage = (id: MessageId, values?: Readonly<Record<string, string>>) => string
type Partner = Omit<StatementData['partnerTransactions'][number], 'transID'>
type PartnerTransactionsMapping = ReadonlyMap<number | null, Partner>

/**
 * Takes transID out of each entry and uses it as the key. If two entries share a transID, the
 * later one wins.
 */
export const mapPartnerTransactions = ({
  partnerTransactions,
}: Pick<StatementData, 'partnerTransactions'>): PartnerTransactionsMapping =>
  new Map(partnerTransactions.map(({ transID, ...partner }) => [transID, partner]))

/**
 * The default value lets callers pass an undefined partner, which gives an empty string.
 */
const nameOf = ({ partnerName1, partnerName2, partnerName3, partnerName4 }: Partial<Partner> = {}) =>
  [partnerName1, partnerName2, partnerName3, partnerName4].filter(Boolean).join(' ')

const { ACCOUNT_TRANSFER, CURRENCY_CONVERSION, MONEY_REQUEST, TRANSFER } = TRANS_TYPE

/** The person or account on the other side: "To Luis Morales". Empty if there is none. */
const getPartnerString = (
  { amount, currencyCode, partnerTransactionID, transTypeID }: StatementTransaction,
  accountsMapping: AccountsMapping,
  formatMessage: FormatMessage,
  partnerTransactionsMapping: PartnerTransactionsMapping,
) => {
  // Undefined if the transaction has no partner or the statement data lacks it.
  const partner = partnerTransactionsMapping.get(partnerTransactionID)
  const direction = formatMessage(amount < 0 ? 'global.To' : 'global.From')
  switch (transTypeID) {
    case CURRENCY_CONVERSION:
      // The sign works the other way round than in direction: -100 USD gives "Conversion From
      // USD", and 1785 MXN gives "Conversion To MXN".
      return `${formatMessage(amount > 0 ? 'global.Conversion To' : 'global.Conversion From')} ${currencyCode}`
    case ACCOUNT_TRANSFER: {
      const account = partner && accountsMapping.get(partner.accountID)
      // Without a known account only "To" or "From" remains.
      if (!account) return direction
      const name = getAccountDisplayName(formatMessage, account)
      return formatMessage(amount < 0 ? 'To_Own_Account' : 'From_Own_Account', { name })
    }
    case TRANSFER:
      // Filtering avoids a trailing space when the partner has no name.
      return [direction, nameOf(partner)].filter(Boolean).join(' ')
    case MONEY_REQUEST:
      return formatMessage(amount < 0 ? 'Request_Paid_To' : 'Request_Paid_By', { name: nameOf(partner) })
    default:
      return ''
  }
}

const typeIdOf = (transaction: StatementTransaction) =>
  transaction.transTypeID === ACCOUNT_TRANSFER ? 'Account_Transfer' : transTypeTextId(transaction)

/** Describes a transaction in one line: "Transfer - To Luis Morales - Dinner". */
export const describeTransaction = (
  transaction: StatementTransaction,
  accountsMapping: AccountsMapping,
  formatMessage: FormatMessage,
  partnerTransactionsMapping: PartnerTransactionsMapping,
) =>
  [
    formatMessage(typeIdOf(transaction)),
    getPartnerString(transaction, accountsMapping, formatMessage, partnerTransactionsMapping),
    transaction.description,
  ]
    .filter(Boolean)
    .join(' - ')
    .replace(/\s+/g, ' ')
