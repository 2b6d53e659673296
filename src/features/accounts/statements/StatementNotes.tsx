import Typography from '@mui/material/Typography'
import { formatDateAndTime } from '../../../locale/formats/formatDateAndTime'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormattingLocale } from '../../../locale/messages/MessagesContext'

/**
 * Says why a transaction may be missing on a day: it is pending, or it has another date in UTC, which statements use.
 */
export function StatementNotes() {
  const locale = useFormattingLocale()
  const midnight = new Date(new Date().setUTCHours(0, 0, 0, 0))
  const offset = midnight.getTimezoneOffset()
  return (
    <Typography variant="body2" sx={{ color: 'text.secondary', mb: 3, mt: 1 }}>
      <FormattedMessage id="Statement_Pending" />{' '}
      {offset !== 0 && (
        <FormattedMessage
          id={offset > 0 ? 'Statement_Day_Ends' : 'Statement_Day_Begins'}
          values={{ time: formatDateAndTime(locale, midnight, midnight).formatted }}
        />
      )}
    </Typography>
  )
}
