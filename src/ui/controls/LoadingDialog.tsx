import DialogContent from '@mui/material/DialogContent'
import DialogTitle from '@mui/material/DialogTitle'
import type { ReactNode } from 'react'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Dialog } from './Dialog'
import { Spinner } from './Spinner'

interface Props {
  readonly open: boolean
  readonly dialogTitleText?: ReactNode
}

/** Blocks the screen until something has finished. The user can't close it. */
export const LoadingDialog = ({ dialogTitleText, open }: Props) => (
  <Dialog open={open} onBack={null}>
    <DialogTitle>{dialogTitleText ?? <FormattedMessage id="global.Loading..." />}</DialogTitle>
    <DialogContent sx={{ display: 'flex', justifyContent: 'center', py: 3 }}>
      <Spinner />
    </DialogContent>
  </Dialog>
)
