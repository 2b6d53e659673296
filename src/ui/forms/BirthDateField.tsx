import { earliestYear } from '../../../contract/terms'
import { calendarDayOf } from '../../locale/formats/calendarDay'
import { DateField, type DateFieldProps } from './DateField'

export const BirthDateField = (
  props: Omit<DateFieldProps, 'autoComplete' | 'label' | 'maxDate' | 'minDate' | 'openTo'>,
) => (
  <DateField
    {...props}
    label="Date_Of_Birth"
    autoComplete="bday"
    openTo="year"
    minDate={`${earliestYear}-01-01`}
    maxDate={calendarDayOf(new Date())}
  />
)
