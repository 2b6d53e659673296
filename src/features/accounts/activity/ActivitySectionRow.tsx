import { useApolloClient } from '@apollo/client/react'
import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { useContext } from 'react'
import { TRANS_STATE } from '../../../../contract/enumerations'
import { UserContext } from '../../../core/contexts/contexts'
import { fetchTransactions } from '../../../core/graphql/fetchTransactions'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { MoreRow } from '../../../ui/layout/MoreRow'
import type { SectionRow } from './activityRows'

const titles = {
  [TRANS_STATE.INITIATED]: 'Initiated_Items',
  [TRANS_STATE.PENDING]: 'Pending_Items',
  [TRANS_STATE.COMPLETE]: 'Complete_Items',
} as const

const endTexts = {
  [TRANS_STATE.INITIATED]: 'global.End_initiated_items',
  [TRANS_STATE.PENDING]: 'global.End_pending_items',
  [TRANS_STATE.COMPLETE]: 'global.End_transaction_history',
} as const

/** A row between the transactions: the title of a section, the loader for its missing rows, or its end. */
export function ActivitySectionRow({ row }: { readonly row: SectionRow }) {
  if (row.type === 'loader') return <LoaderRow row={row} />
  return row.type === 'subheader' ? (
    <Box component="li" sx={{ px: 2.5, pt: 1, pb: 0.5 }}>
      <Typography color="textSecondary" component="h2" variant="subtitle2">
        <FormattedMessage id={titles[row.transStateID]} />
      </Typography>
    </Box>
  ) : (
    <Box
      component="li"
      sx={{ px: 2.5, pt: 1, pb: 2, color: 'text.secondary', textAlign: 'center', typography: 'body2' }}
    >
      <FormattedMessage id={endTexts[row.transStateID]} />
    </Box>
  )
}

function LoaderRow({ row: { list } }: { readonly row: Extract<SectionRow, { type: 'loader' }> }) {
  const client = useApolloClient()
  const { activeAccount } = useContext(UserContext)
  return <MoreRow load={() => fetchTransactions(client, list, activeAccount)} />
}
