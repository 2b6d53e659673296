import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { formatMoney } from '../../../locale/formats/formatMoney'
import { truncateWithEllipsis } from '../../../locale/formats/truncateWithEllipsis'
import { useFormattingLocale } from '../../../locale/messages/MessagesContext'

interface Props {
  readonly amount?: number
  readonly currencyCode?: string
  /** In px; an amount that is too long for its place is written smaller. */
  readonly fontSize?: number
  /** Leaves out the code under the amount, where the currency stands beside it anyway. */
  readonly hidesCode?: boolean
  /** Amounts are nobody's business while the client is locked. */
  readonly isLocked?: boolean
}

/** How wide the characters of an amount are on average, as a part of their height; "MX$" and fallback fonts included. */
const characterWidth = 0.6

export function Balance({ amount = 0, currencyCode = 'USD', fontSize = 24, hidesCode, isLocked }: Props) {
  const locale = useFormattingLocale()
  if (isLocked) return null
  const text = truncateWithEllipsis(formatMoney(locale, amount, currencyCode), 20)
  return (
    <Box sx={{ containerType: 'inline-size' }}>
      <Typography
        component="p"
        sx={{
          fontSize: `min(${fontSize}px, ${100 / (text.length * characterWidth)}cqi)`,
          fontWeight: 800,
          lineHeight: `${fontSize + 8}px`,
          letterSpacing: '-0.035em',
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
