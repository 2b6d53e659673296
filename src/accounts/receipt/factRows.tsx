import Box from '@mui/material/Box'
import type { AccountTransaction, User } from '../../../contract/records'
import { MiniLogo } from '../../locale/editions/MiniLogo'
import { formatWholeDate } from '../../locale/formats/formatDateAndTime'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useFormattingLocale } from '../../locale/messages/MessagesContext'
import { LineRow } from '../../ui/layout/LineRow'

interface Props {
  readonly transaction: AccountTransaction
}

const fullName = (name: readonly string[] = []) => name.filter(Boolean).join(' ')

export const TransactionRow = ({ transaction }: Props) => (
  <LineRow
    left={
      <>
        <FormattedMessage id="global.Transaction" /> #
      </>
    }
    right={transaction.transID}
  />
)

export const StatusRow = ({ transaction }: Props) => (
  <LineRow
    left={<FormattedMessage id="global.Status" />}
    right={<FormattedMessage id={`constants.transState.${transaction.transStateID}`} />}
  />
)

export const CreatedRow = ({ transaction }: Props) => (
  <LineRow
    id="wallet-created-row"
    left={<FormattedMessage id="global.Created" />}
    right={formatWholeDate(useFormattingLocale(), new Date(transaction.createDate))}
  />
)

export const NameRow = ({ user }: { readonly user: Pick<User, 'name'> }) => (
  <LineRow id="wallet-name-row" left={<FormattedMessage id="global.Name" />} right={fullName(user.name)} />
)

/** The sender's message, as a quotation. */
export const DescriptionRow = ({ transaction: { description } }: Props) =>
  description && (
    <LineRow
      id="wallet-description-row"
      left={`"${description}"`}
      sx={{ color: 'text.secondary', typography: 'body2' }}
    />
  )

/** The other person, with an address that tells namesakes apart. */
export function TransactionUserRow({ transaction }: Props) {
  const { amount, transactionUser } = transaction
  const { email, phone } = transactionUser?.profiles.local ?? {}
  return (
    <LineRow
      id="wallet-transaction-user-row"
      left={<FormattedMessage id={amount > 0 ? 'global.From' : 'global.To'} />}
      right={
        <>
          {fullName(transactionUser?.name) || <FormattedMessage id="global.User Not Found" />}
          <Box sx={{ color: 'text.secondary', typography: 'body2' }}>
            {email?.value || phone?.value || <FormattedMessage id="global.No Contact Info" />}
          </Box>
          {transactionUser && <MiniLogo hideIfSameAppID appID={transactionUser.appID} />}
        </>
      }
    />
  )
}
