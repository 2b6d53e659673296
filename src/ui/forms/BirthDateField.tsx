import { DateField, type DateFieldProps } from './DateField'

/** Today as the user's calendar has it, "2026-12-31". */
const today = () => {
  const now = new Date()
  return new Date(now.getTime() - now.getTimezoneOffset() * 60_000).toISOString().slice(0, 10)
}

export const BirthDateField = (
  props: Omit<DateFieldProps, 'autoComplete' | 'label' | 'maxDate' | 'openTo'>,
) => <DateField {...props} label="Date_Of_Birth" autoComplete="bday" openTo="year" maxDate={today()} />
