import Box from '@mui/material/Box'
import ListItemButton, { type ListItemButtonProps } from '@mui/material/ListItemButton'
import type { ReactNode } from 'react'
import { IconDisc } from '../controls/IconDisc'
import { CheckIcon } from '../controls/icons'
import { LabelWithDetail } from '../controls/LabelWithDetail'
import { withClickSound } from '../controls/withClickSound'

interface Props extends Omit<ListItemButtonProps, 'children' | 'selected' | 'sx'> {
  /** 44 px wide. */
  readonly picture: ReactNode
  readonly label: ReactNode
  /** The second line. */
  readonly detail?: ReactNode
  readonly isChosen?: boolean
}

/** One of many things to choose from, on a sheet. Its list says what role it has. */
export const ChoiceRow = ({ detail, isChosen = false, label, onClick, picture, ...rest }: Props) => (
  <ListItemButton
    {...rest}
    onClick={withClickSound(onClick)}
    selected={isChosen}
    sx={{
      gap: 2,
      alignItems: 'flex-start',
      width: 'auto',
      mx: 1.5,
      px: 1,
      py: 1.5,
      borderRadius: '20px',
      '&.Mui-selected, &.Mui-selected:hover': { bgcolor: 'primary.secondary' },
    }}
  >
    <div aria-hidden>
      {isChosen ? (
        <IconDisc isFilled>
          <CheckIcon />
        </IconDisc>
      ) : (
        picture
      )}
    </div>
    <Box sx={{ flex: 1, minWidth: 0, overflowWrap: 'anywhere' }}>
      <LabelWithDetail label={label} detail={detail} />
    </Box>
  </ListItemButton>
)
