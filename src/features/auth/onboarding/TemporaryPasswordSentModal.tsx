/*
 * Shows a message once the account has been found, with a note that depends on who opened the
 * account. The parent decides when it's open and what the button does, so this component holds no
 * state.
 */
import Typography from '@mui/material/Typography'
import { useContext } from 'react'
import { MetadataContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { MessageDialog } from '../../../ui/controls/MessageDialog'

interface Props {
  readonly open: boolean
  /**
   * Has to close the dialog as well, since the button does nothing else.
   */
  readonly onClickGotIt: () => void
}

/** Says where the user finds the temporary password. Its button is the only way out. */
export function TemporaryPasswordSentModal({ onClickGotIt, open }: Props) {
  const { accountsOpenedBy } = useContext(MetadataContext)
  // Every value other than `lawFirm`, a missing one included, gets the employer's note.
  const noteId =
    accountsOpenedBy === 'lawFirm' ? 'Temporary_Password_Sent_Note' : 'Temporary_Password_Employer_Sent_Note'
  return (
    <MessageDialog
      open={open}
      onBack={null}
      titleId="global.Temporary_Password"
      text={
        <>
          <Typography color="textPrimary" gutterBottom>
            <FormattedMessage id="Temporary_Password_Sent_Body_Message" />
          </Typography>
          <FormattedMessage id={noteId} />
        </>
      }
      actions={
        <Button autoFocus onClick={onClickGotIt} variant="contained">
          <FormattedMessage id="Got_It" />
        </Button>
      }
    />
  )
}
