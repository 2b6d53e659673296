import Box from '@mui/material/Box'
import Card from '@mui/material/Card'
import Typography from '@mui/material/Typography'
import { BANK_ACCOUNT_TYPE, LINKED_ACCOUNT_STATUS } from '../../../contract/enumerations'
import type { UserBank } from '../../../contract/records'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { BankIcon, CardIcon } from '../../ui/controls/icons'
import { MessagePanel } from '../../ui/controls/MessagePanel'
import { BankVerifyNowButton } from './BankVerifyNowButton'
import { LinkedAccountItem } from './LinkedAccountItem'
import { LinkedAccountsAnswer } from './LinkedAccountsAnswer'
import { type LinkedAccountKind, linkedAccountPath } from './linkedAccountKinds'
import { PayCardActivateButton } from './PayCardActivateButton'

const { HIDDEN, INACTIVE, LINKED } = LINKED_ACCOUNT_STATUS

export const LinkedAccountList = ({ kind }: { readonly kind: LinkedAccountKind }) => (
  <LinkedAccountsAnswer list={kind.list}>
    {(accounts) => (
      <>
        <Typography color="textSecondary" sx={{ mb: 2 }}>
          <FormattedMessage id={kind.texts.notice} />
        </Typography>
        {accounts.length === 0 ? (
          <MessagePanel icon={kind.list === 'banks' ? <BankIcon /> : <CardIcon />}>
            <FormattedMessage id={kind.texts.none} />
          </MessagePanel>
        ) : (
          <Card component="ul" sx={{ m: 0, p: 0 }}>
            {accounts
              .filter(({ accountStatus }) => accountStatus !== HIDDEN)
              .map((account) => (
                <Box
                  component="li"
                  key={account.id}
                  sx={{ display: 'flex', flexWrap: 'wrap', alignItems: 'center' }}
                >
                  <LinkedAccountItem
                    account={account}
                    kind={kind}
                    to={linkedAccountPath(kind.detailsRoute, account.id)}
                  />
                  <Box sx={{ ml: 'auto', px: 1 }}>
                    <NextStep account={account} />
                  </Box>
                </Box>
              ))}
          </Card>
        )}
      </>
    )}
  </LinkedAccountsAnswer>
)

/** The button for what the user must do before the account can be used. */
function NextStep({ account }: { readonly account: UserBank }) {
  const { accountStatus, accountType, id } = account
  if (accountType !== BANK_ACCOUNT_TYPE.PAYCARD) {
    return accountStatus === LINKED ? null : <BankVerifyNowButton bankID={id} />
  }
  return accountStatus === INACTIVE ? <PayCardActivateButton payCard={account} /> : null
}
