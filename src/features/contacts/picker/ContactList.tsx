import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { ErrorText } from '../../../ui/controls/ErrorText'
import { LongList } from '../../../ui/layout/LongList'
import type { ContactEntry } from '../ContactEntry'
import type { ContactsState } from '../ContactsStore'
import { AddressBookState } from './AddressBookState'
import type { ContactSection } from './contactSections'

interface Props {
  readonly id: string
  readonly section: ContactSection
  readonly state: ContactsState
  readonly drawContact: (contact: ContactEntry, index: number) => ReactNode
  /** The index of the contact that the arrow keys have selected. It may be in another section. */
  readonly activeOption: number
}

const titleIds = { recent: 'global.Recent Contacts', device: 'global.All Contacts' } as const

/** One section of the list below the field: its title, and the people or the reason why there are none. */
export function ContactList({ activeOption, drawContact, id, section, state }: Props) {
  const { contacts, hasTitle, kind } = section
  const formatMessage = useFormatMessage()
  return (
    <Box component="section" sx={{ mt: hasTitle ? 2 : 0 }}>
      {hasTitle && (
        <Typography color="textSecondary" component="h2" variant="subtitle2" sx={{ px: 1.5, pb: 0.5 }}>
          <FormattedMessage id={titleIds[kind]} />
        </Typography>
      )}
      {contacts.length > 0 ? (
        <div id={id} role="listbox" aria-label={formatMessage(titleIds[kind])}>
          <LongList activeOption={activeOption} items={contacts} keyOf={({ key }) => key}>
            {drawContact}
          </LongList>
        </div>
      ) : (
        <Box role="status">
          {kind === 'recent' ? <RecentState {...state} /> : <AddressBookState {...state} />}
        </Box>
      )}
    </Box>
  )
}

const RecentState = ({ recentLoadState, search }: ContactsState) =>
  recentLoadState === 'failed' ? (
    <ErrorText sx={{ display: 'block', px: 1.5, py: 2 }}>
      <FormattedMessage id="global.Recent Contacts Loading Failure" />
    </ErrorText>
  ) : (
    <Typography color="textSecondary" sx={{ px: 1.5, py: 2 }}>
      <FormattedMessage id="global.No recent contacts" />{' '}
      {search?.text && (
        <Typography component="span" variant="body2" sx={{ display: 'block', mt: 0.5 }}>
          <FormattedMessage id="Somebody_New" />
        </Typography>
      )}
    </Typography>
  )
