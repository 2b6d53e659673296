import Box from '@mui/material/Box'
import type { ReactNode } from 'react'
import { TRANS_STATE } from '../../../../contract/enumerations'
import type { AccountTransaction, User } from '../../../../contract/records'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { LinkText } from '../../../ui/controls/LinkText'
import { DividerRow } from '../../../ui/layout/DividerRow'
import { LineRow } from '../../../ui/layout/LineRow'
import { DownloadPdfReceiptButton } from '../../partners/receipts/DownloadPdfReceiptButton'
import { westernUnionSite } from '../../partners/westernUnionSite'
import { isPayableAtCounter, waitsAtCounter } from '../transactions/waitsAtCounter'
import {
  AddressDetails,
  OBRINMtcnRow,
  OBRINTransactionReasonRow,
  ReceiverAddressDetails,
  ReceiverDetails,
  ReceiverMessageRow,
  SenderPromoCodeRow,
  TransactionTypeRow,
} from './partnerRows'
import { partnerReferenceOf } from './partnerTexts'
import { SenderDetails } from './SenderDetails'

interface Props {
  readonly transaction: AccountTransaction
  readonly user: User
}

/**
 * The user needs the receipt on paper once the order is confirmed, or while the money must still be brought to the
 * counter.
 */
const hasPaper = (transaction: AccountTransaction) =>
  transaction.transStateID === TRANS_STATE.COMPLETE ||
  transaction.transStateID === TRANS_STATE.PENDING ||
  waitsAtCounter(transaction)

/** The number of the transfer, and what the user still has to do for it. */
const TransferRows = ({ transaction }: Pick<Props, 'transaction'>) => (
  <>
    {isPayableAtCounter(transaction) && (
      <LineRow
        left={
          <FormattedMessage
            id="WU_Continue_This_Cash_Out_Message"
            values={{
              westernUnionLocationsLink: (
                <LinkText href={`https://${westernUnionSite}/locations`} target="_blank">
                  <FormattedMessage id="Find_Locations" />
                </LinkText>
              ),
            }}
          />
        }
        sx={{ whiteSpace: 'pre-line' }}
      />
    )}
    <OBRINMtcnRow transaction={transaction} />
    <OBRINTransactionReasonRow transaction={transaction} />
  </>
)

const ClosingRows = ({ transaction, user }: Props) => (
  <>
    <DividerRow />
    <LineRow
      left={<FormattedMessage id="global.WesternUnionTNC1.Message" />}
      sx={{ color: 'text.secondary', typography: 'body2' }}
    />
    <LineRow
      left={
        <FormattedMessage
          id="global.WesternUnionTNC2.Message"
          values={{
            westernUnionPHLink: (
              <LinkText href={`https://${westernUnionSite}/ph`} target="_blank">
                {westernUnionSite}/ph
              </LinkText>
            ),
          }}
        />
      }
      sx={{ typography: 'body2' }}
    />
    {hasPaper(transaction) && (
      <DownloadPdfReceiptButton key={transaction.transID} transaction={transaction} user={user} />
    )}
  </>
)

/** Sender and receiver. On paper they are side by side, so that the receipt fits on one page. */
const PeopleFacts = ({ children }: { readonly children: ReactNode }) => (
  <Box sx={{ '@media print': { columns: 2, columnGap: 4 } }}>{children}</Box>
)

/** For cash that the user sends to another person through Western Union. */
export const WesternUnionCashOutFacts = ({ transaction, user }: Props) => (
  <>
    <TransferRows transaction={transaction} />
    <PeopleFacts>
      <SenderDetails
        senderDetailsTitle={<FormattedMessage id="global.Sender Details" />}
        transaction={transaction}
        user={user}
      />
      <AddressDetails
        addressDetailsTitle={<FormattedMessage id="global.Sender Address" />}
        {...user.address}
        regionCode={user.address.region}
      />
      <ReceiverDetails transaction={transaction} user={user} />
      <ReceiverAddressDetails transaction={transaction} />
    </PeopleFacts>
    <DividerRow />
    <ReceiverMessageRow transaction={transaction} />
    <TransactionTypeRow transaction={transaction} />
    <SenderPromoCodeRow transaction={transaction} />
    <ClosingRows transaction={transaction} user={user} />
  </>
)

/** For money that another person has sent to the user through Western Union. */
export function WesternUnionDepositFacts({ transaction, user }: Props) {
  const reference = partnerReferenceOf(transaction)
  return (
    <>
      <TransferRows transaction={transaction} />
      <PeopleFacts>
        <ReceiverDetails
          isWuSender
          title={<FormattedMessage id="global.Sender Details" />}
          transaction={transaction}
          user={user}
        />
        <AddressDetails
          addressDetailsTitle={<FormattedMessage id="global.Sender Address" />}
          line1={reference.senderAddress1}
          line2={reference.senderAddress2}
          locality={reference.senderCity}
          postcode={reference.senderPostalCode}
          regionCode={reference.senderRegion}
        />
        <SenderDetails
          senderDetailsTitle={<FormattedMessage id="global.Receiver Details" />}
          transaction={transaction}
          user={user}
        />
        <ReceiverDetails title={null} transaction={transaction} user={user} />
        <ReceiverAddressDetails transaction={transaction} />
      </PeopleFacts>
      <ClosingRows transaction={transaction} user={user} />
    </>
  )
}
