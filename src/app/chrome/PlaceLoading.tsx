import Box from '@mui/material/Box'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { comingStyle, LoadingRow } from '../../ui/layout/LoadingRow'
import { tileOnColour } from '../../ui/layout/onColour'
import { PlaceFrame } from '../../ui/layout/PlaceFrame'

/** An amount with its account, a tile and the buttons: width and height of each. */
const shapes = [
  ['45%', 20],
  ['65%', 48],
  ['55%', 48],
  ['100%', 56],
  ['100%', 80],
] as const

/** The shapes of a main place that is coming. */
export const PlaceLoading = () => (
  <PlaceFrame
    header={shapes.map(([width, height], index) => (
      <Box
        // biome-ignore lint/suspicious/noArrayIndexKey: they never change
        key={index}
        sx={{ ...comingStyle, width, height, borderRadius: 1, bgcolor: tileOnColour }}
      />
    ))}
  >
    <div role="progressbar" aria-label={useFormatMessage()('global.Loading...')}>
      <LoadingRow>
        <FormattedMessage id="global.Loading..." />
      </LoadingRow>
      <LoadingRow />
      <LoadingRow />
    </div>
  </PlaceFrame>
)
