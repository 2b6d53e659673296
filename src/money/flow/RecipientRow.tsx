import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { useContext } from 'react'
import { useContacts } from '../../contacts/ContactsProvider'
import { MiniLogo } from '../../locale/editions/MiniLogo'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { HandleText } from '../../ui/controls/HandleText'
import { UserAvatar } from '../../ui/controls/UserAvatar'
import { RecipientInput } from './RecipientInput'

/** Says to whom the money goes, by name if the user knows the person already. */
export function RecipientRow({ userHandle }: { readonly userHandle: string }) {
  const { contact, counterParty } = useContext(RecipientInput).get().values
  const { recentContacts } = useContacts()
  const person =
    contact ??
    recentContacts.find(
      ({ appID, email, phone }) => appID === counterParty?.appID && [email, phone].includes(userHandle),
    )
  const name = person?.name ?? ''
  const handle = <HandleText handle={userHandle} />
  return (
    <Box sx={{ display: 'flex', alignItems: 'center', gap: 2, mb: 2.5 }}>
      <div aria-hidden>
        <UserAvatar firstName={name} photo={person?.photo ?? null} />
      </div>
      <Box sx={{ minWidth: 0, flex: 1, overflowWrap: 'anywhere' }}>
        <Typography color="textSecondary" variant="body2">
          <FormattedMessage id="global.To" />
        </Typography>
        <Typography sx={{ fontWeight: 600 }}>{name || handle}</Typography>
        {name && (
          <Typography color="textSecondary" variant="body2">
            {handle}
          </Typography>
        )}
      </Box>
      {counterParty && <MiniLogo hideIfSameAppID appID={counterParty.appID} />}
    </Box>
  )
}
