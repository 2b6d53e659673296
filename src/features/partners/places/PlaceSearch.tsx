import Box from '@mui/material/Box'
import { useContext, useMemo, useRef, useState } from 'react'
import type { MessageId } from '../../../../contract/MessageId'
import { ConfigContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { CenteredSpinner } from '../../../ui/controls/CenteredSpinner'
import { ErrorIcon, LocationIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import { MessageWithButton } from '../../../ui/controls/MessageWithButton'
import { Sheet } from '../../../ui/layout/Sheet'
import { sheetRadius, wideScreen } from '../../../ui/layout/theme'
import { useSubmitting } from '../../../ui/pages/VisitContext'
import { mostLocations } from './fetchLocations'
import { LocationList } from './LocationList'
import { LocationMap } from './LocationMap'
import { nearestFirst } from './nearestFirst'
import { type PartnerLocation, partnerDefaultCenter } from './PartnerLocation'
import { LocationLookupFailureModal, LocationServicesOffModal } from './positionDialogs'
import { useLocations } from './useLocations'
import { useSearchCenter } from './useSearchCenter'

interface Props {
  /** A message with the placeholder `{name}` for the name of the business. */
  readonly businessLabel: MessageId
  /** One of `PARTNER_TYPE`. */
  readonly partner: number
  /** The id of the chosen place. */
  readonly value: number | null
  readonly onChange: (locationID: number) => void
}

/** On a phone, the upper half of the space between the page's top and bottom bars. */
const mapHeight = 'clamp(160px, 36dvh, 400px)'

/** The place that was chosen last. Users who leave the search and come back still find it there. */
let lastChosen: PartnerLocation | undefined

/** Lets the user choose one of a partner's places, from the map or the list. */
export function PlaceSearch({ businessLabel, onChange, partner, value }: Props) {
  const { script } = useContext(ConfigContext).maps
  const [hasMap, setHasMap] = useState(script !== '')
  const isSubmitting = useSubmitting()
  const top = useRef<HTMLDivElement>(null)

  const [picked, setPicked] = useState(lastChosen)
  const isChosen = (location: PartnerLocation | undefined) =>
    location?.locationID === value && location.partnerID === partner
  const { center, findUser, moveTo, setTrouble, trouble } = useSearchCenter(
    picked && isChosen(picked) ? picked.position : null,
    partnerDefaultCenter(partner),
  )
  const { load, locations, state } = useLocations(partner, center)
  const chosen = isChosen(picked) ? picked : locations.find(isChosen)
  const inOrder = useMemo(() => nearestFirst(locations, center, chosen), [center, chosen, locations])

  const choose = (location: PartnerLocation) => {
    if (isSubmitting) return
    lastChosen = location
    setPicked(location)
    moveTo(location.position)
    onChange(location.locationID)
    top.current?.scrollIntoView()
  }

  return (
    <Box ref={top} sx={{ mx: -2.5, mt: -1.5, mb: -4 }}>
      {hasMap && (
        // The map stays where it is, and the list scrolls over it.
        <Box
          sx={{
            position: 'sticky',
            top: 0,
            height: mapHeight,
            overflow: 'hidden',
            bgcolor: '#E9EFED',
            [wideScreen]: { borderRadius: `${sheetRadius} ${sheetRadius} 0 0` },
          }}
        >
          <LocationMap
            center={center}
            chosenID={value}
            locations={inOrder}
            onCenterChanged={moveTo}
            onChoose={choose}
            onFailure={() => setHasMap(false)}
            script={script}
          />
        </Box>
      )}
      {inOrder.length > 0 ? (
        <Box sx={{ position: 'relative', mt: hasMap ? `-${sheetRadius}` : 0 }}>
          <Sheet isInColumn>
            <LocationList
              businessLabel={businessLabel}
              chosenID={value}
              disabled={isSubmitting}
              locations={inOrder.slice(0, mostLocations)}
              onChoose={choose}
            />
          </Sheet>
        </Box>
      ) : (
        <NoLocations onRetry={() => void load()} state={state} />
      )}
      <LocationLookupFailureModal
        open={trouble === 'failed'}
        onClickOkay={() => setTrouble(null)}
        onClickRetry={() => setTrouble('retrying')}
      />
      <LocationServicesOffModal open={trouble === 'denied'} onClickOkay={findUser} />
    </Box>
  )
}

interface NoLocationsProps {
  readonly onRetry: () => void
  readonly state: ReturnType<typeof useLocations>['state']
}

const NoLocations = ({ onRetry, state }: NoLocationsProps) => {
  if (state === 'loading') return <CenteredSpinner />
  return state === 'failed' ? (
    <MessageWithButton
      icon={<ErrorIcon />}
      labelId="global.Retry"
      messageId="global.Loading_Error"
      onClick={onRetry}
    />
  ) : (
    <MessagePanel icon={<LocationIcon />}>
      <FormattedMessage id="global.No locations within range of center of map" />
    </MessagePanel>
  )
}
