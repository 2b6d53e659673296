import Box from '@mui/material/Box'
import MenuList from '@mui/material/MenuList'
import Typography from '@mui/material/Typography'
import { useState } from 'react'
import { Draft } from '../../features/support/chat/ChatStore'
import { Composer } from '../../features/support/chat/Composer'
import { Button } from '../../ui/controls/Button'
import { IconDisc } from '../../ui/controls/IconDisc'
import { StoreIcon } from '../../ui/controls/icons'
import { UserAvatar } from '../../ui/controls/UserAvatar'
import { SearchField } from '../../ui/forms/SearchField'
import { ChoiceRow } from '../../ui/layout/ChoiceRow'
import { ListItemTappableLink } from '../../ui/layout/ListItemTappableLink'
import { LongList } from '../../ui/layout/LongList'
import { MoreRow } from '../../ui/layout/MoreRow'

const names = ['Ana', 'Luis', 'Marisol', 'Tomás', 'Jun', 'Aïcha', 'Priya', 'Óscar']
const people = Array.from({ length: 10_000 }, (_, index) => ({
  id: index,
  name: `${names[index % names.length]} ${index + 1}`,
}))

/** Ten thousand rows with a search above them. */
export function KitPeople() {
  const [search, setSearch] = useState('')
  const found = people.filter(({ name }) => name.toLowerCase().includes(search.toLowerCase()))
  return (
    <>
      <SearchField label="global.All Contacts" onChange={setSearch} value={search} />
      <LongList items={found} keyOf={({ id }) => id}>
        {({ id, name }) => (
          <ListItemTappableLink to="/help" sx={{ gap: 2 }}>
            <UserAvatar firstName={name} />
            <div>
              {name}
              <Typography color="textSecondary" variant="body2">
                {id % 3 ? 'ana@example.com' : 'Sent $25.00 on Friday for the groceries of the whole week'}
              </Typography>
            </div>
          </ListItemTappableLink>
        )}
      </LongList>
    </>
  )
}

/** One place is chosen, and one is disabled. */
export function KitPlaces() {
  const places = ['Abarrotes Don Chuy', 'Farmacia La Esperanza', 'Ferretería Nopal']
  const [chosen, setChosen] = useState(places[0])
  return (
    <MenuList aria-label="Places" role="listbox">
      {places.map((place, index) => (
        <ChoiceRow
          key={place}
          disabled={index === 2}
          isChosen={place === chosen}
          picture={
            <IconDisc>
              <StoreIcon />
            </IconDisc>
          }
          label={place}
          detail="Av. Juárez 214, 68000 Oaxaca"
          onClick={() => setChosen(place)}
        />
      ))}
    </MenuList>
  )
}

const draft = new Draft('')

/** Starts at the end. Older messages are added above, and new ones below. */
export function KitConversation() {
  const [range, setRange] = useState({ from: 950, to: 1000 })
  const messages = Array.from({ length: range.to - range.from }, (_, index) => range.from + index + 1)
  const loadOlder = async () => {
    await new Promise((resolve) => setTimeout(resolve, 500))
    setRange((before) => ({ ...before, from: Math.min(before.from, Math.max(0, range.from - 50)) }))
  }
  const rows = range.from > 0 ? [-range.from, ...messages] : messages
  return (
    <>
      <Button onClick={() => setRange({ ...range, to: range.to + 1 })}>New message</Button>
      <Box tabIndex={0} sx={{ height: 320, overflowY: 'auto' }}>
        <LongList items={rows} keyOf={(row) => row} startsAtEnd>
          {(row) =>
            row < 0 ? (
              <MoreRow load={loadOlder} />
            ) : (
              <Box component="li" sx={{ px: 2.5, py: 1.5 }}>
                Message {row}
              </Box>
            )
          }
        </LongList>
      </Box>
      <Composer draft={draft} post={async () => true} />
    </>
  )
}
