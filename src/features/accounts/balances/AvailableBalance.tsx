import type { UserAccount } from '../../../../contract/records'
import { formatMoney } from '../../../locale/formats/formatMoney'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormattingLocale } from '../../../locale/messages/MessagesContext'

type Account = Pick<UserAccount, 'balances'>

/** The amount that an account can spend in a currency. 0 if it has none. */
export const availableIn = (account: Account | undefined, currencyCode: string) =>
  account?.balances.find((balance) => balance.currencyCode === currencyCode)?.available ?? 0

interface Props {
  readonly account: Account | undefined
  readonly currencyCode: string
}

/** The line below a field for an account or a currency. */
export const AvailableBalance = ({ account, currencyCode }: Props) => (
  <FormattedMessage
    id="global.{label}: {value}"
    values={{
      label: <FormattedMessage id="global.Balance" />,
      value: formatMoney(useFormattingLocale(), availableIn(account, currencyCode), currencyCode),
    }}
  />
)
