import Box from '@mui/material/Box'
import MenuList from '@mui/material/MenuList'
import type { ReactNode } from 'react'
import type { MessageId } from '../../../../contract/MessageId'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { IconDisc } from '../../../ui/controls/IconDisc'
import { StoreIcon } from '../../../ui/controls/icons'
import { ChoiceRow } from '../../../ui/layout/ChoiceRow'
import type { PartnerLocation } from './PartnerLocation'

interface Props {
  /** A message with the placeholder `{name}`. */
  readonly businessLabel: MessageId
  readonly chosenID: number | null
  readonly disabled: boolean
  readonly locations: readonly PartnerLocation[]
  readonly onChoose: (location: PartnerLocation) => void
}

/**
 * A list with a single choice. The arrow keys move without choosing. If they chose, as with radio buttons, they would
 * only go back and forth between two rows, because the chosen place moves to the top.
 */
export function LocationList({ businessLabel, chosenID, disabled, locations, onChoose }: Props) {
  const formatMessage = useFormatMessage()
  return (
    <MenuList aria-label={formatMessage('global.View nearby locations')} role="listbox" sx={{ p: 0 }}>
      {locations.map((location) => {
        const isChosen = location.locationID === chosenID
        return (
          <ChoiceRow
            key={location.locationID}
            disabled={disabled}
            isChosen={isChosen}
            onClick={() => onChoose(location)}
            picture={
              <IconDisc>
                <StoreIcon />
              </IconDisc>
            }
            label={
              <Fact
                id="global.address: {address}"
                name="address"
                value={location.address || <FormattedMessage id="Address not normalized" />}
              />
            }
            detail={<Fact id={businessLabel} name="name" value={location.name} />}
          />
        )
      })}
    </MenuList>
  )
}

interface FactProps {
  readonly id: MessageId
  /** The placeholder in the message. */
  readonly name: string
  readonly value: ReactNode
}

const Fact = ({ id, name, value }: FactProps) => (
  <Box component="span" sx={{ color: 'text.secondary', '& b': { fontWeight: 600, color: 'text.primary' } }}>
    <FormattedMessage id={id} values={{ [name]: <b key={name}>{value}</b> }} />
  </Box>
)
