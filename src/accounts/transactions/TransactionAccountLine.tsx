import Box from '@mui/material/Box'
import { TRANS_STATE } from '../../../contract/enumerations'
import type { AccountTransaction } from '../../../contract/records'
import { useUserBanks } from '../../banks/useUserBanks'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'

/** The linked bank account or pay card at the other end of a bank transfer. */
export function TransactionAccountLine({ transaction }: { readonly transaction: AccountTransaction }) {
  const { banks, isLoading, payCards } = useUserBanks()
  const bankID = Number(transaction.partnerReference)
  const bank = [...banks, ...payCards].find(({ userBankID }) => userBankID === bankID)
  return (
    <Box component="span" sx={{ display: 'block' }}>
      {isLoading && !bank ? (
        <FormattedMessage id="global.Loading..." />
      ) : (
        <>
          {bank ? bank.customerName : <FormattedMessage id="ACCOUNT_REMOVED" />}{' '}
          {bank?.accountNumber ?? 'xxxxxxxxxx'}
        </>
      )}
      {transaction.transStateID === TRANS_STATE.PENDING && (
        <Box component="span" sx={{ display: 'block', color: 'error.main' }}>
          <FormattedMessage id="Allow_ACH_Process_Time" />
        </Box>
      )}
    </Box>
  )
}
