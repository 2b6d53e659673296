import Box from '@mui/material/Box'
import { useContext } from 'react'
import { MetadataContext } from '../../core/contexts/contexts'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { comingStyle, LoadingRow } from '../../ui/layout/LoadingRow'
import { tileOnColour } from '../../ui/layout/onColour'
import { PlaceFrame } from '../../ui/layout/PlaceFrame'

const shape = { ...comingStyle, borderRadius: 1, bgcolor: tileOnColour }

/** Placeholders while a main page is loading, each as high as the content that replaces it. */
export function PlaceLoading() {
  const { hasOnlyCash } = useContext(MetadataContext)
  const loading = useFormatMessage()('global.Loading...')
  return (
    <PlaceFrame
      header={
        <>
          <Box sx={{ ...shape, width: '45%', height: 20 }} />
          <Box sx={{ ...shape, width: '65%', height: 48 }} />
          <Box sx={{ ...shape, width: '55%', height: 48, mb: 1 }} />
          {!hasOnlyCash && <Box sx={{ ...shape, height: 56 }} />}
          <Box sx={{ ...shape, height: 74, mt: 'auto' }} />
        </>
      }
    >
      <div role="progressbar" aria-label={loading}>
        <Box sx={{ ...shape, width: 176, height: 16, mx: 2.5, my: 2, bgcolor: 'divider' }} />
        <LoadingRow>
          <FormattedMessage id="global.Loading..." />
        </LoadingRow>
        <LoadingRow />
        <LoadingRow />
      </div>
    </PlaceFrame>
  )
}
