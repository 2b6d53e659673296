import { lazy, type ReactNode, Suspense } from 'react'
import { TextField } from './TextField'
import type { FieldProps } from './useForm'

export interface DateFieldProps extends FieldProps {
  readonly label: ReactNode
  /** The first and last date that can be chosen, as "2026-12-31". */
  readonly minDate?: string
  readonly maxDate?: string
}

const DatePickerIntl = lazy(() => import('./DatePickerIntl'))

/**
 * A date, typed in the order of the user's locale or chosen from a calendar. Its value is "2026-12-31", "" without a
 * date, and "Invalid Date" while it is half typed.
 */
export const DateField = (props: DateFieldProps) => (
  <Suspense fallback={<TextField {...props} disabled />}>
    <DatePickerIntl {...props} />
  </Suspense>
)
