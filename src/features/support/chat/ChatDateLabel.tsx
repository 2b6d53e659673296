import { isSameDay, isYesterday } from '../../../locale/formats/calendarDay'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormattingLocale } from '../../../locale/messages/MessagesContext'

/** A day as people say it: "Today", "Yesterday", "Mon, Jan 5", "Jan 5, 2023". */
export function ChatDateLabel({ date }: { readonly date: Date }) {
  const locale = useFormattingLocale()
  const today = new Date()
  const isThisYear = date.getFullYear() === today.getFullYear()
  const written = date.toLocaleDateString(locale, {
    day: 'numeric',
    month: 'short',
    ...(isThisYear ? { weekday: 'short' } : { year: 'numeric' }),
  })
  return (
    <time dateTime={date.toISOString()}>
      {isSameDay(date, today) ? (
        <FormattedMessage id="Today" />
      ) : isYesterday(date, today) ? (
        <FormattedMessage id="Yesterday" />
      ) : (
        written
      )}
    </time>
  )
}
