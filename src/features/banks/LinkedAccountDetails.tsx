/*
 * Shows one linked account, either a bank or a pay card, with the actions that its status allows.
 * The route gives the ID, `LinkedAccountsAnswer` supplies the list for the kind, and the matching
 * account is passed to `Details`. The kind also selects the path for removal and the button that
 * completes the linking.
 */
import Box from '@mui/material/Box'
import Card from '@mui/material/Card'
import { LINKED_ACCOUNT_STATUS } from '../../../contract/enumerations'
import type { UserBank } from '../../../contract/records'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { KnownText } from '../../locale/messages/KnownText'
import { ButtonLink } from '../../ui/controls/ButtonLink'
import { LineRow } from '../../ui/layout/LineRow'
import { RowsContainer } from '../../ui/layout/RowsContainer'
import { pageDashboardTransactionsAllRoute } from '../../ui/pages/dashboardRoutes'
import { useRouteParams } from '../../ui/pages/RouteParamsContext'
import { Redirect } from '../../ui/pages/router'
import { BankVerifyNowButton } from './BankVerifyNowButton'
import { LinkedAccountItem } from './LinkedAccountItem'
import { LinkedAccountsAnswer } from './LinkedAccountsAnswer'
import { type LinkedAccountKind, linkedAccountPath } from './linkedAccountKinds'
import { PayCardActivateButton } from './PayCardActivateButton'

export function LinkedAccountDetails({ kind }: { readonly kind: LinkedAccountKind }) {
  const { bankID, payCardID } = useRouteParams()
  // The route has one of the two parameters, depending on the kind. Parameters are text while
  // account IDs are compared as numbers, so '42' becomes 42. If both are missing, the result is
  // NaN, which equals no ID.
  const id = Number(bankID ?? payCardID)
  return (
    <LinkedAccountsAnswer list={kind.list}>
      {(accounts) => {
        // An ID that is not in the list, such as that of an account removed since, leads to the
        // transactions. `replace` keeps the dead path out of the history.
        const account = accounts.find((one) => one.id === id)
        return account ? (
          <Details account={account} kind={kind} />
        ) : (
          <Redirect replace to={pageDashboardTransactionsAllRoute} />
        )
      }}
    </LinkedAccountsAnswer>
  )
}

/**
 * Removal is offered for any status. An account that is not yet linked also gets a second button:
 * banks are verified, pay cards are activated. The links for removing and verifying replace this
 * page in the history, so going back from them skips these details.
 */
function Details({ account, kind }: { readonly account: UserBank; readonly kind: LinkedAccountKind }) {
  const { accountNumber, accountStatus, accountType, id, routingNum } = account
  return (
    <>
      <Card sx={{ mb: 1.5 }}>
        <LinkedAccountItem account={account} kind={kind} />
      </Card>
      <RowsContainer>
        <LineRow
          left={<FormattedMessage id="global.Account Type" />}
          right={<KnownText id={`accountTypes.${accountType}`} otherwise="" />}
        />
        <LineRow left={<FormattedMessage id="global.Routing Number" />} right={routingNum} />
        <LineRow left={<FormattedMessage id="global.Account Number" />} right={accountNumber} />
      </RowsContainer>
      <Box sx={{ display: 'flex', flexWrap: 'wrap', gap: 1.5, mt: 1, '& > *': { flex: '1 1 8rem' } }}>
        <ButtonLink replace to={linkedAccountPath(kind.removeRoute, id)} variant="outlined">
          <FormattedMessage id="global.Remove" />
        </ButtonLink>
        {accountStatus !== LINKED_ACCOUNT_STATUS.LINKED &&
          (kind.list === 'banks' ? (
            <BankVerifyNowButton replace bankID={id} textId="global.Verify" variant="contained" />
          ) : (
            <PayCardActivateButton payCard={account} variant="contained" />
          ))}
      </Box>
    </>
  )
}
