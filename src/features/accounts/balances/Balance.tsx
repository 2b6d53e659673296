import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { formatMoney } from '../../../locale/formats/formatMoney'
import { truncateWithEllipsis } from '../../../locale/formats/truncateWithEllipsis'
import { useFormattingLocale } from '../../../locale/messages/MessagesContext'
import { amountSize } from '../../../ui/layout/amountSize'

interface Props {
  readonly amount?: number
  readonly currencyCode?: string
  /** In px. An amount that is too long for its place is shown smaller. */
  readonly fontSize?: number
  /** Leaves out the currency code below the amount, for places that show the currency anyway. */
  readonly hidesCode?: boolean
  /** Hides the amount while the client is locked. */
  readonly isLocked?: boolean
}

export function Balance({ amount = 0, currencyCode = 'USD', fontSize = 24, hidesCode, isLocked }: Props) {
  const locale = useFormattingLocale()
  if (isLocked) return null
  const text = truncateWithEllipsis(formatMoney(locale, amount, currencyCode), 20)
  return (
    <Box sx={{ containerType: 'inline-size' }}>
      <Typography
        component="p"
        sx={{
          fontSize: amountSize(text, fontSize),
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
