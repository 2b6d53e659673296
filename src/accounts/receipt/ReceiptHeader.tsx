import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import type { AccountTransaction } from '../../../contract/records'
import { TransactionAvatar } from '../transactions/TransactionAvatar'
import { TransactionHeadline } from '../transactions/TransactionHeadline'
import { TransactionStateIcon } from '../transactions/TransactionStateIcon'

/** What became of the money, before all details. */
export const ReceiptHeader = ({ transaction }: { readonly transaction: AccountTransaction }) => (
  <Box sx={{ display: 'grid', justifyItems: 'center', gap: 1.5, pt: 1, pb: 2, textAlign: 'center' }}>
    <Box sx={{ position: 'relative', '& .MuiAvatar-root': { width: 64, height: 64, fontSize: 28 } }}>
      <TransactionAvatar transaction={transaction} />
      <TransactionStateIcon transStateID={transaction.transStateID} />
    </Box>
    <Typography component="p" variant="h4">
      <TransactionHeadline transaction={transaction} />
    </Typography>
  </Box>
)
