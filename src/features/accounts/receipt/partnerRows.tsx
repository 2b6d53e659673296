import Box from '@mui/material/Box'
import type { ReactNode } from 'react'
import type { MessageId } from '../../../../contract/MessageId'
import { btsStates, partners } from '../../../../contract/partners'
import type { AccountTransaction, User } from '../../../../contract/records'
import { useRegionName } from '../../../locale/addresses/useRegionName'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { KnownText } from '../../../locale/messages/KnownText'
import { InfoButton } from '../../../ui/controls/InfoButton'
import { LabelWithDetail } from '../../../ui/controls/LabelWithDetail'
import { LineRow } from '../../../ui/layout/LineRow'
import { htmlEntityCodec } from '../../partners/htmlEntityCodec'
import { relationshipId, transactionReasonId } from '../../partners/optionIds'
import { FactGroup, FactRow } from './factRows'
import { partnerReferenceOf, partnerResponseOf } from './partnerTexts'

interface Props {
  readonly transaction: AccountTransaction
}

/** The number by which the counter finds the order. */
export const InpamexNoRemittanceRow = ({ transaction: { inpamexNoRemittance } }: Props) =>
  inpamexNoRemittance !== -1 && <FactRow label="global.Order" value={inpamexNoRemittance} />

interface PlaceRowsProps extends Props {
  readonly placeLabel: MessageId
  readonly businessLabel: MessageId
}

/** The counter where the user hands in or gets cash. Shows only the partner's name if the transaction has no place. */
export function PlaceRows({ businessLabel, placeLabel, transaction }: PlaceRowsProps) {
  const { partnerTypeID, transactionLocation } = transaction
  const partner = partners.get(partnerTypeID ?? 0)
  if (!transactionLocation) return partner && <FactRow label={placeLabel} value={partner.name} />
  const { addressFull, name, phone } = transactionLocation
  return (
    <>
      <FactRow label={placeLabel} value={addressFull} />
      <FactRow label={businessLabel} value={<LabelWithDetail label={name} detail={phone} />} />
      {partner && <FactRow label="Cash_Service" value={partner.name} />}
    </>
  )
}

/** The state of the order at BTS. An order without a state was cancelled. */
export function BTSInstructionRow({ transaction }: Props) {
  const state = btsStates.find((known) => known === (transaction.partnerTransactionStateID || 'OCA'))
  return (
    <LineRow
      left={
        <>
          <Box sx={{ color: 'text.secondary' }}>
            <FormattedMessage id="Order_Status" />
          </Box>
          <FormattedMessage id={state ? `BTS_${state}` : 'BTS_Processing'} />
        </>
      }
    />
  )
}

/** The number that is needed to collect the money. */
export const OBRINMtcnRow = ({ transaction }: Props) => (
  <LineRow
    left={<FormattedMessage id="global.MTCN" />}
    right={
      <Box sx={{ display: 'flex', alignItems: 'center', mr: -1.5, my: -1.5, '@media print': { m: 0 } }}>
        {partnerResponseOf(transaction).mtcn}
        <InfoButton>
          <FormattedMessage id="global.WesternUnion.Withdraw.Tooltip.Message" />
        </InfoButton>
      </Box>
    }
    sx={{ alignItems: 'center' }}
  />
)

export function OBRINTransactionReasonRow({ transaction }: Props) {
  const reason = htmlEntityCodec.decode(partnerReferenceOf(transaction).transactionReason)
  const text = <KnownText id={transactionReasonId(reason)} otherwise={reason} />
  return reason && <FactRow label="global.Purpose_of_transaction" value={text} />
}

export const ReceiverMessageRow = ({ transaction }: Props) => (
  <FactRow
    id="wallet-receiver-message-row"
    label="global.Receiver Message"
    value={partnerReferenceOf(transaction).receiverMessage}
  />
)

export const SenderPromoCodeRow = ({ transaction }: Props) => (
  <FactRow
    id="wallet-sender-promo-code-row"
    label="global.Promo Code"
    value={partnerReferenceOf(transaction).senderPromoCode}
  />
)

export function TransactionTypeRow({ transaction }: Props) {
  const { transactionType } = partnerReferenceOf(transaction)
  return (
    <FactRow
      id="wallet-transaction-type-row"
      label="global.Transaction Type"
      value={<KnownText id={`global.${transactionType}`} otherwise={transactionType} />}
    />
  )
}

interface ReceiverDetailsProps extends Props {
  readonly user: Pick<User, 'name'>
  readonly title?: ReactNode
  /** Shows the user's name instead of the receiver's. */
  readonly isCurrentUser?: boolean
  /** Shows the sender's name instead of the receiver's. */
  readonly isWuSender?: boolean
}

export function ReceiverDetails({
  isCurrentUser,
  isWuSender,
  title = <FormattedMessage id="global.Receiver Details" />,
  transaction,
  user,
}: ReceiverDetailsProps) {
  const reference = partnerReferenceOf(transaction)
  const { senderName1, senderName2, senderName3 } = reference
  let name: readonly string[] = [
    reference.receiverName1 || reference.firstName,
    reference.receiverName2 || reference.middleName,
    reference.receiverName3 || reference.lastName,
  ]
  if (isWuSender) name = [senderName1, senderName2, senderName3]
  if (isCurrentUser) name = user.name
  const { relationshipToSender } = reference
  return (
    <FactGroup title={title}>
      <FactRow label="global.Legal_Name_0" value={name[0]} />
      <FactRow label="global.Legal_Name_1" value={name[1]} />
      <FactRow label="global.Legal_Name_2" value={name[2]} />
      <FactRow
        label="global.Relationship To Sender"
        value={<KnownText id={relationshipId(relationshipToSender)} otherwise={relationshipToSender} />}
      />
    </FactGroup>
  )
}

interface AddressDetailsProps {
  readonly addressDetailsTitle: ReactNode
  /** The Philippines by default. */
  readonly countryCode?: string
  readonly line1: string
  readonly line2: string
  readonly locality: string
  readonly postcode: string
  readonly regionCode: string
}

/** An address in the format of the Philippine partner, whatever its country. */
export function AddressDetails({ addressDetailsTitle, countryCode = 'PH', ...address }: AddressDetailsProps) {
  const region = useRegionName(countryCode, address.regionCode)
  return (
    <FactGroup title={addressDetailsTitle}>
      <FactRow label="address.country.PH.current.Line_1" value={address.line1} />
      <FactRow label="address.country.PH.current.Line_2" value={address.line2} />
      <FactRow label="address.country.PH.Locality" value={address.locality} />
      <FactRow label="address.country.PH.Postcode" value={address.postcode} />
      <FactRow label="address.country.PH.current.Region" value={region} />
    </FactGroup>
  )
}

/** The receiver's address is optional, so it may be missing. */
export function ReceiverAddressDetails({ transaction }: Props) {
  const reference = partnerReferenceOf(transaction)
  const address = {
    line1: reference.receiverAddress1,
    line2: reference.receiverAddress2,
    locality: reference.receiverHomeCity,
    postcode: reference.receiverPostalCode,
    regionCode: reference.receiverState,
  }
  if (Object.values(address).every((value) => value === '')) return null
  return (
    <AddressDetails addressDetailsTitle={<FormattedMessage id="global.Receiver Address" />} {...address} />
  )
}
