import type { AccountTransaction } from '../../../contract/records'

const textOf = (value: unknown) => {
  if (typeof value === 'string') return value.trim()
  return typeof value === 'number' ? String(value) : ''
}

/**
 * Reads fields of a record that a partner stored as a text. Anything may stand there, often nothing or a plain note: a
 * field that is missing or no text is empty.
 */
export const readPartnerText = <Name extends string>(text: string | null, names: readonly Name[]) => {
  let record: unknown
  try {
    record = JSON.parse(text ?? '')
  } catch {
    record = null
  }
  const fields = new Map(typeof record === 'object' && record !== null ? Object.entries(record) : [])
  return Object.fromEntries(names.map((name) => [name, textOf(fields.get(name))])) as Readonly<
    Record<Name, string>
  >
}

const referenceFields = [
  'firstName',
  'middleName',
  'lastName',
  'receiverAddress1',
  'receiverAddress2',
  'receiverHomeCity',
  'receiverMessage',
  'receiverName1',
  'receiverName2',
  'receiverName3',
  'receiverPostalCode',
  'receiverState',
  'relationshipToSender',
  'senderAddress1',
  'senderAddress2',
  'senderCity',
  'senderName1',
  'senderName2',
  'senderName3',
  'senderPostalCode',
  'senderPromoCode',
  'senderRegion',
  'totalPointsEarned',
  'transactionReason',
  'transactionType',
] as const

/** What Western Union was told of an order. */
export const partnerReferenceOf = ({ partnerReference }: Pick<AccountTransaction, 'partnerReference'>) =>
  readPartnerText(partnerReference, referenceFields)

const responseFields = [
  'amount',
  'charges',
  'grossTotalAmount',
  'messageCharge',
  'mtcn',
  'myWUNumber',
  'myWuPointsEarned',
] as const

/** What Western Union answered to an order; its amounts are whole hundredths. */
export const partnerResponseOf = ({
  partnerResponseMessage,
}: Pick<AccountTransaction, 'partnerResponseMessage'>) =>
  readPartnerText(partnerResponseMessage, responseFields)
