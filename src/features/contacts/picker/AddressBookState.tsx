import Box from '@mui/material/Box'
import { shell } from '../../../core/services/shell'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { ErrorIcon, LockIcon, PeopleIcon } from '../../../ui/controls/icons'
import { LinearProgressText } from '../../../ui/controls/LinearProgressText'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import type { ContactsState } from '../ContactsStore'

/** Says why no people from the phone's address book are shown. */
export function AddressBookState({ loadState, permission, search }: ContactsState) {
  if (permission === 'denied' || permission === 'restricted') {
    return (
      <MessagePanel
        icon={<LockIcon />}
        actions={
          <Button onClick={() => shell?.app.openSettings()} variant="outlined">
            <FormattedMessage id="global.Enable" />
          </Button>
        }
      >
        <FormattedMessage id="global.Access to your contacts is denied" />
      </MessagePanel>
    )
  }
  if (loadState === 'failed') {
    return (
      <MessagePanel icon={<ErrorIcon />}>
        <FormattedMessage id="global.Cannot access your contacts" />
      </MessagePanel>
    )
  }
  if (permission === null || loadState === 'loading' || search?.isLoading) {
    return (
      <Box sx={{ px: 2, py: 5 }}>
        <LinearProgressText text={<FormattedMessage id="global.Getting your contacts" />} />
      </Box>
    )
  }
  return (
    <MessagePanel icon={<PeopleIcon />}>
      <FormattedMessage id="global.No contacts found" />
    </MessagePanel>
  )
}
