import Box from '@mui/material/Box'
import { lazy, Suspense, useContext, useState } from 'react'
import { MetadataContext } from '../../../core/contexts/contexts'
import { importWithRetry } from '../../../core/services/importWithRetry'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { BankIcon, CashInOutIcon, SendIcon, TransferIcon } from '../../../ui/controls/icons'
import { cashWays } from '../../money/cash/cashWays'

// Loaded later, so that the home page doesn't wait for it.
const CashInOutChooser = lazy(() => importWithRetry(() => import('./CashInOutChooser')))

/** The money flows that are not in the navigation bar. None is more important than the others. */
export function DashboardActions({ currencyCode }: { readonly currencyCode: string }) {
  const metadata = useContext(MetadataContext)
  const [anchor, setAnchor] = useState<HTMLElement | null>(null)
  const transfer = metadata.hasOnlyCash
    ? ({ Icon: SendIcon, textId: 'global.Send_Money', to: '/wallet/send-money' } as const)
    : ({ Icon: TransferIcon, textId: 'Transfer_Money', to: '/wallet/subaccount/transfer' } as const)
  const ways = cashWays(metadata, currencyCode)

  return (
    <Box
      sx={{
        display: 'flex',
        flexWrap: 'wrap',
        gap: 1.5,
        mt: 'auto',
        '&:empty': { display: 'none' },
        '& > .MuiButton-root': {
          flex: '1 1 0',
          minWidth: 'min-content',
          flexDirection: 'column',
          gap: 0.5,
          px: 1.5,
          py: 1.25,
          textAlign: 'center',
        },
        '& .MuiButton-startIcon': { m: 0, '& > svg': { fontSize: 28 } },
      }}
    >
      <ButtonLink startIcon={<transfer.Icon />} to={transfer.to} variant="outlined">
        <FormattedMessage id={transfer.textId} />
      </ButtonLink>
      {ways.length > 0 && (
        <>
          <Button
            aria-haspopup="menu"
            startIcon={ways.every(({ isByBank }) => isByBank) ? <BankIcon /> : <CashInOutIcon />}
            variant="outlined"
            onClick={(event) => setAnchor(event.currentTarget)}
          >
            <FormattedMessage id="Cash_In_Out" />
          </Button>
          <Suspense>
            <CashInOutChooser anchor={anchor} ways={ways} onClose={() => setAnchor(null)} />
          </Suspense>
        </>
      )}
    </Box>
  )
}
