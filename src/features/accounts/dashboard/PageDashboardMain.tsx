import Box from '@mui/material/Box'
import { useContext, useEffect, useState } from 'react'
import { MetadataContext, UserContext } from '../../../core/contexts/contexts'
import { PlaceFrame } from '../../../ui/layout/PlaceFrame'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { useClearSignUpStore } from '../../auth/signUp/signUpStore'
import { DebitCardDisclaimer } from '../../cards/DebitCardDisclaimer'
import { isUserVerified } from '../isUserVerified'
import { accountDraft } from '../subaccounts/accountDraft'
import { BalanceHeader } from './BalanceHeader'
import { DashboardActions } from './DashboardActions'
import { DebitCardHeader } from './DebitCardHeader'
import { DirectDepositDetails } from './DirectDepositDetails'
import { ExternalBankTile } from './ExternalBankTile'
import { RecentTransactions } from './RecentTransactions'
import { UnverifiedWarning } from './UnverifiedWarning'
import { useSkipPreverified } from './useSkipPreverified'

/** The signed-in user's home page: balance, actions and the latest transactions. */
function PageDashboardMain() {
  useClearSignUpStore()
  useEffect(accountDraft.drop, [])
  useSkipPreverified()
  const edition = useContext(MetadataContext)
  const user = useContext(UserContext)
  const { activeAccount } = user
  const [chosenCurrency, setChosenCurrency] = useState('')
  const currencyCode = chosenCurrency || user.currency || edition.defaultCurrency
  const isVerified = isUserVerified(user, edition)
  return (
    <PlaceFrame
      header={
        <>
          {activeAccount.isDebit ? (
            <DebitCardHeader />
          ) : (
            <BalanceHeader currencyCode={currencyCode} onCurrencyChange={setChosenCurrency} />
          )}
          {isVerified && activeAccount.isDebit && (
            <DirectDepositDetails accountNumber={activeAccount.exAccountID} />
          )}
          {isVerified && !activeAccount.isDebit && !edition.hasOnlyCash && <ExternalBankTile />}
          {isVerified ? <DashboardActions currencyCode={currencyCode} /> : <UnverifiedWarning />}
        </>
      }
    >
      <RecentTransactions />
      {activeAccount.isDebit && (
        <Box sx={{ px: 2.5 }}>
          <DebitCardDisclaimer />
        </Box>
      )}
    </PlaceFrame>
  )
}

export default withPageDefaults({ containerWrap: false })(PageDashboardMain)
