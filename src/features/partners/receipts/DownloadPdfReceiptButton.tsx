import Box from '@mui/material/Box'
import type { AccountTransaction, User } from '../../../../contract/records'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { ErrorText } from '../../../ui/controls/ErrorText'
import { useReceiptFile } from './useReceiptFile'

interface Props {
  readonly transaction: AccountTransaction
  readonly user: User
}

/**
 * Opens the document to take to Western Union's counter. The button keeps its file, so give each transaction its own
 * `key`.
 */
export function DownloadPdfReceiptButton({ transaction, user }: Props) {
  const { errorText, isBusy, open } = useReceiptFile(transaction, user)
  return (
    <Box sx={{ displayPrint: 'none', textAlign: 'center' }}>
      <Button aria-disabled={isBusy} onClick={open}>
        <FormattedMessage id={isBusy ? 'global.Loading...' : 'global.Download PDF Receipt'} />
      </Button>
      {errorText && (
        <ErrorText component="p">
          <FormattedMessage id={errorText} values={{ fileType: 'PDF' }} />
        </ErrorText>
      )}
    </Box>
  )
}
