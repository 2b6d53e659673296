import Card from '@mui/material/Card'
import Stack from '@mui/material/Stack'
import { useContext, useState } from 'react'
import { SUB_ACCOUNT_TYPE_OPTIONS } from '../../../../contract/enumerations'
import type { UserAccount } from '../../../../contract/records'
import { UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { KnownText } from '../../../locale/messages/KnownText'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { Button } from '../../../ui/controls/Button'
import { LineRow } from '../../../ui/layout/LineRow'
import { RowsContainer } from '../../../ui/layout/RowsContainer'
import { pageDashboardTransactionsAllRoute } from '../../../ui/pages/dashboardRoutes'
import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { Redirect } from '../../../ui/pages/router'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { getAccountDisplayName } from '../accountNames'
import { RenameAccountForm } from './RenameAccountForm'
import { SubAccountListItem } from './SubAccountListItem'

/** The details of one account. The user can rename it, unless its name is fixed. */
function PageWalletSubAccountDetailsMain() {
  const { accounts } = useContext(UserContext)
  const accountID = Number(useRouteParams().accountID)
  const account = accounts.find((one) => one.accountID === accountID)
  return account ? (
    <AccountDetails key={accountID} account={account} />
  ) : (
    <Redirect replace to={pageDashboardTransactionsAllRoute} />
  )
}

function AccountDetails({ account }: { readonly account: UserAccount }) {
  const formatMessage = useFormatMessage()
  const [isEdited, setIsEdited] = useState<boolean>()
  const { accountNum, accountTypeID } = account
  return (
    <Stack sx={{ gap: 1.5 }}>
      <Card>
        <SubAccountListItem account={account} />
      </Card>
      {isEdited && <RenameAccountForm account={account} onDone={() => setIsEdited(false)} />}
      <RowsContainer>
        {!isEdited && (
          <LineRow
            left={<FormattedMessage id="global.Account_Name" />}
            right={getAccountDisplayName(formatMessage, account)}
          />
        )}
        <LineRow
          left={<FormattedMessage id="global.Account_Type" />}
          right={<KnownText id={`constants_subAccountType_${accountTypeID}`} otherwise="" />}
        />
        <LineRow left={<FormattedMessage id="global.Account_Number" />} right={accountNum} />
      </RowsContainer>
      {!isEdited && SUB_ACCOUNT_TYPE_OPTIONS.includes(accountTypeID) && (
        // When the form closes, the focus returns to this button.
        <Button autoFocus={isEdited === false} variant="outlined" onClick={() => setIsEdited(true)}>
          <FormattedMessage id="global.Edit" />
        </Button>
      )}
    </Stack>
  )
}

export default withPageDefaults()(PageWalletSubAccountDetailsMain)
