import Box from '@mui/material/Box'
import { useContext } from 'react'
import { MetadataContext } from '../../core/contexts/contexts'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { LinkText } from '../../ui/controls/LinkText'
import { MessageDialog } from '../../ui/controls/MessageDialog'

export default function AccountClosedDialog({ onClose }: { readonly onClose: () => void }) {
  const { SUPPORT_EMAIL: email } = useContext(MetadataContext).appSettings
  const supportEmail = <LinkText href={`mailto:${email}`}>{email}</LinkText>
  return (
    <MessageDialog
      open
      onBack={onClose}
      titleId="global.User_Archived_Dialog_Title"
      text={
        <>
          <FormattedMessage id="global.User_Archived_Dialog_Body" values={{ supportEmail }} />
          <Box sx={{ mt: 1.5 }}>
            <FormattedMessage id="Money_Left_Is_Mailed" />
          </Box>
        </>
      }
      actions={
        <Button autoFocus variant="contained" onClick={onClose}>
          <FormattedMessage id="global.OK" />
        </Button>
      }
    />
  )
}
