/*
 * Renders the events of a case as a titled list of days and descriptions. The rows keep the order
 * in which `events` arrives, since nothing is sorted here.
 */
import Box from '@mui/material/Box'
import List from '@mui/material/List'
import Typography from '@mui/material/Typography'
import { useId } from 'react'
import type { User } from '../../../contract/records'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useFormattingLocale } from '../../locale/messages/MessagesContext'

interface Props {
  /**
   * Both levels may be absent on a user, so the caller has to check them before rendering this.
   */
  readonly events: NonNullable<NonNullable<User['lawData']>['caseHistory']>
}

/** What has happened in the user's case, newest first. */
export function CaseHistory({ events }: Props) {
  const titleId = useId()
  // The day stands alone; a time zone must not move it.
  const format = new Intl.DateTimeFormat(useFormattingLocale(), { dateStyle: 'medium', timeZone: 'UTC' })
  // A bare day such as `2024-03-05` is parsed as midnight UTC; formatted in New York time it would
  // read March 4.
  return (
    <Box component="section" aria-labelledby={titleId}>
      <Typography id={titleId} component="h2" variant="h5" sx={{ px: 2.5, py: 1 }}>
        <FormattedMessage id="Case_History" />
      </Typography>
      <List disablePadding>
        {events.map(({ date, description }) => (
          <Box key={date + description} component="li" sx={{ px: 2.5, py: 1.5 }}>
            <Typography component="time" dateTime={date} variant="body2" sx={{ color: 'text.secondary' }}>
              {format.format(new Date(date))}
            </Typography>
            <Typography>{description}</Typography>
          </Box>
        ))}
      </List>
    </Box>
  )
}
