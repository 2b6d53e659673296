import Box from '@mui/material/Box'
import ListItemButton from '@mui/material/ListItemButton'
import MenuItem from '@mui/material/MenuItem'
import type { ReactNode } from 'react'
import { IconDisc } from '../controls/IconDisc'
import { CheckIcon } from '../controls/icons'
import { LabelWithDetail } from '../controls/LabelWithDetail'
import { withClickSound } from '../controls/withClickSound'
import { besidePicture } from './besidePicture'

interface Props {
  /** 44 px wide. */
  readonly picture: ReactNode
  readonly label: ReactNode
  /** Shown on a second line. */
  readonly detail?: ReactNode
  readonly disabled?: boolean
  /**
   * For rows in a `MenuList` with the role "listbox", where the user chooses one. Leave it out if a press opens
   * something.
   */
  readonly isChosen?: boolean
  readonly onClick: () => void
}

/** A row in a list of choices. */
export function ChoiceRow({ detail, disabled = false, isChosen, label, onClick, picture }: Props) {
  const common = { disabled, onClick: withClickSound(onClick), sx: style }
  const content = (
    <>
      <div aria-hidden>
        {isChosen ? (
          <IconDisc isFilled>
            <CheckIcon />
          </IconDisc>
        ) : (
          picture
        )}
      </div>
      <Box sx={besidePicture}>
        <LabelWithDetail label={label} detail={detail} />
      </Box>
    </>
  )
  return isChosen === undefined ? (
    <ListItemButton {...common}>{content}</ListItemButton>
  ) : (
    <MenuItem {...common} aria-selected={isChosen} role="option" selected={isChosen}>
      {content}
    </MenuItem>
  )
}

const style = {
  flexWrap: 'wrap',
  gap: 2,
  alignItems: 'flex-start',
  width: 'auto',
  mx: 1.5,
  px: 1,
  py: 1.5,
  borderRadius: '20px',
  whiteSpace: 'normal',
  '&.Mui-selected, &.Mui-selected:hover': { bgcolor: 'primary.secondary' },
}
