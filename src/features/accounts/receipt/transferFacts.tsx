import Box from '@mui/material/Box'
import type { AccountTransaction, User } from '../../../../contract/records'
import { DividerRow } from '../../../ui/layout/DividerRow'
import { PersonRow } from '../../../ui/layout/PersonRow'
import { RowsContainer } from '../../../ui/layout/RowsContainer'
import { TransactionAvatar } from '../transactions/TransactionAvatar'
import { personLabelId } from '../transactions/transactionTextIds'
import { TransactionAccountRow } from './AccountRow'
import { Counterparty } from './Counterparty'
import { DescriptionRow, OpeningRows, PartnerResponseRow, TransactionUserRow } from './factRows'
import { AmountRow, FeeRow, TotalCreditOrDeductionRow } from './moneyRows'

// For money that one person sends to another, whichever of the two started the transaction.

interface Props {
  readonly transaction: AccountTransaction
}

export const TransferReceiptRows = ({ transaction, user }: Props & { readonly user: User }) => (
  <>
    <OpeningRows transaction={transaction} user={user} />
    <AmountRow transaction={transaction} />
    <TransactionAccountRow transaction={transaction} />
    <TransactionUserRow transaction={transaction} />
    <DescriptionRow transaction={transaction} />
    <PartnerResponseRow transaction={transaction} />
    <DividerRow isTorn />
    <FeeRow showType transaction={transaction} />
    <TotalCreditOrDeductionRow transaction={transaction} />
  </>
)

/** The user's own words, as the other side will read them. */
export const Quotation = ({ id, text }: { readonly id?: string; readonly text: string | null }) =>
  text && (
    <Box id={id} sx={{ mt: 1.5, px: 2, py: 1.25, borderRadius: 1, bgcolor: 'background.default' }}>
      {`"${text}"`}
    </Box>
  )

/** Shown before the user confirms a transfer: the amount, then the other person. */
export const TransferConfirmFacts = ({ transaction }: Props) => (
  <>
    <AmountRow isHeadline transaction={transaction} />
    <RowsContainer>
      <FeeRow isMath transaction={transaction} />
      <DividerRow />
      <TotalCreditOrDeductionRow transaction={transaction} />
      <TransactionAccountRow transaction={transaction} />
    </RowsContainer>
    <RowsContainer>
      <PersonRow
        id="wallet-transaction-user-row"
        labelId={personLabelId(transaction)}
        picture={<TransactionAvatar transaction={transaction} />}
      >
        <Counterparty transaction={transaction} />
      </PersonRow>
      <Quotation id="wallet-description-row" text={transaction.description} />
    </RowsContainer>
  </>
)
