import Box from '@mui/material/Box'
import type { AccountTransaction, User } from '../../../contract/records'
import { formatWholeDate } from '../../locale/formats/formatDateAndTime'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useFormattingLocale } from '../../locale/messages/MessagesContext'
import { LineRow } from '../../ui/layout/LineRow'
import { transStateTextId } from '../transactions/transactionTextIds'
import { Counterparty } from './Counterparty'
import { OutcomeRow } from './OutcomeRow'

interface Props {
  readonly transaction: AccountTransaction
}

const TransactionRow = ({ transaction }: Props) => (
  <LineRow left={<FormattedMessage id="global.Transaction" />} right={transaction.transID} />
)

const StatusRow = ({ transaction }: Props) => (
  <LineRow
    left={<FormattedMessage id="global.Status" />}
    right={<FormattedMessage id={transStateTextId(transaction.transStateID)} />}
  />
)

const CreatedRow = ({ transaction }: Props) => (
  <LineRow
    id="wallet-created-row"
    left={<FormattedMessage id="global.Created" />}
    right={formatWholeDate(useFormattingLocale(), new Date(transaction.createDate))}
  />
)

export const NameRow = ({ user }: { readonly user: Pick<User, 'name'> }) => (
  <LineRow
    id="wallet-name-row"
    left={<FormattedMessage id="global.Name" />}
    right={user.name.filter(Boolean).join(' ')}
  />
)

/** What every receipt begins with. */
export const OpeningRows = ({ transaction, user }: Props & { readonly user: Pick<User, 'name'> }) => (
  <>
    <NameRow user={user} />
    <StatusRow transaction={transaction} />
    <OutcomeRow transaction={transaction} />
    <TransactionRow transaction={transaction} />
    <CreatedRow transaction={transaction} />
  </>
)

const QuotationRow = ({ id, text }: { readonly id?: string; readonly text: string | null }) =>
  text && <LineRow id={id} left={<Box sx={{ color: 'text.secondary', typography: 'body2' }}>"{text}"</Box>} />

/** The sender's message. */
export const DescriptionRow = ({ transaction }: Props) => (
  <QuotationRow id="wallet-description-row" text={transaction.description} />
)

/** What the other side answered: the reason of a rejection, or a biller's note. */
export const PartnerResponseRow = ({ transaction }: Props) => (
  <QuotationRow text={transaction.partnerResponseMessage} />
)

export const TransactionUserRow = ({ transaction }: Props) => (
  <LineRow
    id="wallet-transaction-user-row"
    left={<FormattedMessage id={transaction.amount > 0 ? 'global.From' : 'global.To'} />}
    right={<Counterparty transaction={transaction} />}
  />
)
