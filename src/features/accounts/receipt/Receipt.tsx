import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import type { AccountTransaction, User } from '../../../../contract/records'
import { RowsContainer } from '../../../ui/layout/RowsContainer'
import { TransactionAvatar } from '../transactions/TransactionAvatar'
import { TransactionStateIcon } from '../transactions/TransactionStateIcon'
import { LegalRow } from './LegalRow'
import { ReceiptHeadline } from './ReceiptHeadline'

interface Props {
  readonly id?: string
  readonly transaction: AccountTransaction
  readonly user: User
  /** The rows of the receipt. Below a torn `DividerRow` is the sum. */
  readonly children: ReactNode
}

const faceSize = 64
/** In px. The part of the picture that is above the edge of the sheet. */
const overEdge = 24

/** Says what happened to the money, then lists the details, on one sheet. */
export const Receipt = ({ children, id, transaction, user }: Props) => (
  <>
    <Box
      sx={{
        position: 'relative',
        containerType: 'inline-size',
        pt: `${overEdge}px`,
        '@media print': { pt: 0 },
      }}
    >
      <Box
        sx={{
          displayPrint: 'none',
          position: 'absolute',
          top: 0,
          left: `calc(50% - ${faceSize / 2}px)`,
          borderRadius: '50%',
          boxShadow: ({ palette }) => `0 0 0 6px ${palette.background.default}`,
          '& .MuiAvatar-root': { width: faceSize, height: faceSize, fontSize: 28 },
          '& .MuiAvatar-root .MuiSvgIcon-root': { fontSize: 32 },
        }}
      >
        <TransactionAvatar transaction={transaction} />
        <TransactionStateIcon transaction={transaction} />
      </Box>
      <RowsContainer id={id}>
        <Typography
          component="p"
          variant="h3"
          sx={{
            pt: 4,
            pb: 1,
            // The amount must stay on one line, however large the text is.
            fontSize: ({ typography }) => `min(${typography.h3.fontSize}, 10cqi)`,
            textAlign: 'center',
            textWrap: 'balance',
            '@media print': { pt: 0 },
          }}
        >
          <ReceiptHeadline transaction={transaction} />
        </Typography>
        {children}
      </RowsContainer>
    </Box>
    <LegalRow user={user} />
  </>
)
