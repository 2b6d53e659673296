/*
 * Puts the main money buttons on home: one link for sending or transferring, and one button that
 * opens `CashInOutChooser`. The edition's metadata picks the link, and together with the currency
 * it settles which cash ways exist.
 */
import Box from '@mui/material/Box'
import { lazy, Suspense, useContext, useState } from 'react'
import { MetadataContext } from '../../app/contexts/contexts'
import { loadPatiently } from '../../app/services/loadPatiently'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { ButtonLink } from '../../ui/controls/ButtonLink'
import { cashWays } from './cashWays'

// Home shows without waiting for it.
const CashInOutChooser = lazy(() => loadPatiently(() => import('./CashInOutChooser')))

/** What most people come for. */
export function DashboardActions({ currencyCode }: { readonly currencyCode: string }) {
  const metadata = useContext(MetadataContext)
  const [isChoosing, setChoosing] = useState(false)
  const transfer = metadata.hasOnlyCash
    ? ({ textId: 'global.Send_Money', to: '/wallet/send-money' } as const)
    : ({ textId: 'Transfer_Money', to: '/wallet/subaccount/transfer' } as const)
  // With no way in this currency, neither the button nor the chooser is rendered, and the
  // chooser's code is not requested.
  const ways = cashWays(metadata, currencyCode)

  // The chooser is rendered even while closed, so its code starts loading along with home.
  // `Suspense` shows nothing meanwhile; a tap in that time is kept in `isChoosing`, and the
  // chooser appears open once loaded.
  return (
    <Box
      sx={{
        display: 'flex',
        flexWrap: 'wrap',
        gap: 1.5,
        '& > .MuiButton-root': { flex: '1 1 0', px: 1.5 },
        mt: 'auto',
        '&:empty': { display: 'none' },
      }}
    >
      <ButtonLink to={transfer.to} variant="contained">
        <FormattedMessage id={transfer.textId} />
      </ButtonLink>
      {ways.length > 0 && (
        <>
          <Button variant="outlined" onClick={() => setChoosing(true)}>
            <FormattedMessage id="Cash_In_Out" />
          </Button>
          <Suspense>
            <CashInOutChooser open={isChoosing} ways={ways} onClose={() => setChoosing(false)} />
          </Suspense>
        </>
      )}
    </Box>
  )
}
