import Box from '@mui/material/Box'
import List from '@mui/material/List'
import Typography from '@mui/material/Typography'
import type { User } from '../../../../contract/records'
import { useFormattingLocale } from '../../../locale/messages/MessagesContext'
import { SheetSection } from '../../../ui/layout/SheetSection'

interface Props {
  readonly events: NonNullable<NonNullable<User['lawData']>['caseHistory']>
}

/** What has happened in the user's case, newest first. */
export function CaseHistory({ events }: Props) {
  // The date has no time, and a time zone must not change the day.
  const format = new Intl.DateTimeFormat(useFormattingLocale(), { dateStyle: 'medium', timeZone: 'UTC' })
  return (
    <SheetSection titleId="Case_History">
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
    </SheetSection>
  )
}
