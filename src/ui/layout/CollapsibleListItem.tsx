import Collapse from '@mui/material/Collapse'
import ListItem from '@mui/material/ListItem'
import ListItemButton from '@mui/material/ListItemButton'
import { type ReactNode, useId, useState } from 'react'
import { ChevronDownIcon } from '../controls/icons'
import { withClickSound } from '../controls/withClickSound'

interface Props {
  readonly children: ReactNode
  /** Shown while the item is open. */
  readonly nested: ReactNode
}

export function CollapsibleListItem({ children, nested }: Props) {
  const [isOpen, setIsOpen] = useState(false)
  const id = useId()
  return (
    <ListItem disablePadding sx={{ display: 'block' }}>
      <ListItemButton
        aria-controls={isOpen ? id : undefined}
        aria-expanded={isOpen}
        onClick={withClickSound(() => setIsOpen(!isOpen))}
        sx={{ columnGap: 1 }}
      >
        {children}
        <ChevronDownIcon
          sx={{
            ml: 'auto',
            fontSize: 24,
            color: 'text.secondary',
            rotate: isOpen ? '180deg' : '0deg',
            '@media (prefers-reduced-motion: no-preference)': { transition: 'rotate 200ms' },
          }}
        />
      </ListItemButton>
      <Collapse id={id} in={isOpen} sx={{ pl: 2 }} unmountOnExit>
        {nested}
      </Collapse>
    </ListItem>
  )
}
