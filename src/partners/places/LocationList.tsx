import Box from '@mui/material/Box'
import MenuItem from '@mui/material/MenuItem'
import MenuList from '@mui/material/MenuList'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { CheckIcon, StoreIcon } from '../../ui/controls/icons'
import { LabelWithDetail } from '../../ui/controls/LabelWithDetail'
import type { PartnerLocation } from './PartnerLocation'

interface Props {
  /** A message id with the place for `{name}`. */
  readonly businessLabel: string
  readonly chosenID: number | null
  readonly disabled: boolean
  readonly locations: readonly PartnerLocation[]
  readonly onChoose: (location: PartnerLocation) => void
}

/**
 * A single choice. The arrow keys look without choosing: what is chosen goes first, so that radio buttons would lead
 * back and forth between two rows.
 */
export function LocationList({ businessLabel, chosenID, disabled, locations, onChoose }: Props) {
  const formatMessage = useFormatMessage()
  return (
    <MenuList aria-label={formatMessage('global.View nearby locations')} role="listbox" sx={{ p: 0 }}>
      {locations.map((location) => {
        const isChosen = location.locationID === chosenID
        return (
          <MenuItem
            key={location.locationID}
            aria-selected={isChosen}
            disabled={disabled}
            onClick={() => onChoose(location)}
            role="option"
            selected={isChosen}
            sx={{
              gap: 2,
              alignItems: 'flex-start',
              mx: 1.5,
              px: 1,
              py: 1.5,
              borderRadius: '20px',
              whiteSpace: 'normal',
              '&.Mui-selected, &.Mui-selected:hover': { bgcolor: 'primary.secondary' },
            }}
          >
            <Box
              sx={{
                display: 'grid',
                flexShrink: 0,
                placeItems: 'center',
                width: 44,
                height: 44,
                borderRadius: '50%',
                color: isChosen ? 'primary.contrastText' : 'primary.main',
                bgcolor: isChosen ? 'primary.main' : 'primary.secondary',
              }}
            >
              {isChosen ? <CheckIcon /> : <StoreIcon />}
            </Box>
            <Box sx={{ color: 'text.secondary', '& b': { fontWeight: 600, color: 'text.primary' } }}>
              <LabelWithDetail
                label={
                  <FormattedMessage
                    id="global.address: {address}"
                    values={{
                      address: (
                        <b key="address">
                          {location.address || <FormattedMessage id="Address not normalized" />}
                        </b>
                      ),
                    }}
                  />
                }
                detail={
                  <FormattedMessage id={businessLabel} values={{ name: <b key="name">{location.name}</b> }} />
                }
              />
            </Box>
          </MenuItem>
        )
      })}
    </MenuList>
  )
}
