import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { formatMoney } from '../../locale/formats/formatMoney'
import { truncateWithEllipsis } from '../../locale/formats/truncateWithEllipsis'
import { useLocale } from '../../locale/messages/MessagesContext'

interface Props {
  readonly amount?: number
  readonly currencyCode?: string
  /** In px; a long amount is written smaller. */
  readonly fontSize?: number
  /** Leaves out the code under the amount, where the currency stands beside it anyway. */
  readonly hidesCode?: boolean
  /** Amounts are nobody's business while the client is locked. */
  readonly isLocked?: boolean
}

/** Digits are a little wider than half of their height; this many px always fit a phone. */
const widthPx = 310
const digitWidth = 0.58

export function Balance({ amount = 0, currencyCode = 'USD', fontSize = 24, hidesCode, isLocked }: Props) {
  const locale = useLocale()
  if (isLocked) return null
  const text = truncateWithEllipsis(formatMoney(locale, amount, currencyCode), 20)
  return (
    <Box sx={{ textAlign: 'center' }}>
      <Typography
        component="p"
        sx={{
          fontSize: Math.min(fontSize, widthPx / (text.length * digitWidth)),
          fontWeight: 700,
          lineHeight: `${fontSize * 1.1}px`,
          letterSpacing: '-0.02em',
          whiteSpace: 'nowrap',
        }}
      >
        {text}
      </Typography>
      {!hidesCode && (
        <Typography variant="body2" sx={{ color: 'text.secondary' }}>
          {currencyCode}
        </Typography>
      )}
    </Box>
  )
}
