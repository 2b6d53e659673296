import { calendarDayOf } from '../../locale/formats/calendarDay'
import { DateField, type DateFieldProps } from './DateField'

export const BirthDateField = (
  props: Omit<DateFieldProps, 'autoComplete' | 'label' | 'maxDate' | 'openTo'>,
) => (
  <DateField
    {...props}
    label="Date_Of_Birth"
    autoComplete="bday"
    openTo="year"
    maxDate={calendarDayOf(new Date())}
  />
)
