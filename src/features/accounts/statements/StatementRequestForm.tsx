import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormattingLocale } from '../../../locale/messages/MessagesContext'
import { Button } from '../../../ui/controls/Button'
import { DownloadIcon } from '../../../ui/controls/icons'
import { SubmitButton } from '../../../ui/controls/SubmitButton'
import { DateField } from '../../../ui/forms/DateField'
import { Form } from '../../../ui/forms/Form'
import { SelectField } from '../../../ui/forms/SelectField'
import { visuallyHidden } from '../../../ui/layout/visuallyHidden'
import { StatementErrorPanel } from './StatementErrorPanel'
import { StatementNotes } from './StatementNotes'
import { hasStatement, isPeriod, lastMonth, statementDays } from './statementPeriod'
import { useStatementRequest } from './useStatementRequest'

const formats = (['pdf', 'csv', 'xlsx'] as const).map((value) => ({ value, label: value }))

/** Asks for a period and a format, and opens the statement as a file. */
export function StatementRequestForm() {
  const { correctToDate, form, requestError } = useStatementRequest()
  const { first, today } = statementDays()
  const dates = new Intl.DateTimeFormat(useFormattingLocale(), { dateStyle: 'long' })
  const dateField = (name: 'fromDate' | 'toDate') => {
    const field = form.field(name, { checkOnLeave: true })
    return {
      ...field,
      disabled: field.disabled || requestError !== null,
      errorText: field.errorText && (
        // The button is disabled meanwhile, so no submit tells screen readers of the error.
        <span role="alert">
          <FormattedMessage id="Choose_Valid_Date" />
        </span>
      ),
      minDate: first,
      maxDate: today,
    }
  }
  const [fromField, toField] = [dateField('fromDate'), dateField('toDate')]
  const { fromDate, toDate } = form.values
  const month = lastMonth()
  const isLastMonth = fromDate === month.fromDate && toDate === month.toDate
  const endsTooEarly = hasStatement(fromDate) && hasStatement(toDate) && toDate < fromDate
  return (
    <>
      <Typography>
        <FormattedMessage id="Select_Statement_Date_And_Format" />
      </Typography>
      <StatementNotes />
      <Form
        form={form}
        actions={
          requestError ? (
            <StatementErrorPanel
              fileType={form.values.fileFormat.toUpperCase()}
              messageId={requestError}
              onRetry={form.submit}
            />
          ) : (
            <SubmitButton disabled={!isPeriod(form.values)} startIcon={<DownloadIcon />}>
              <FormattedMessage id="global.Download_Statement" />
            </SubmitButton>
          )
        }
      >
        <Button
          disabled={fromField.disabled}
          variant="outlined"
          sx={{ alignSelf: 'start', minHeight: 48, mb: 1 }}
          onClick={() => {
            fromField.onChange(month.fromDate)
            toField.onChange(month.toDate)
          }}
        >
          <FormattedMessage id="Last_Month" />
        </Button>
        {/* The button only changes the two fields, which screen readers don't notice. */}
        <Box role="status" sx={visuallyHidden}>
          {isLastMonth && dates.formatRange(new Date(`${fromDate}T00:00`), new Date(`${toDate}T00:00`))}
        </Box>
        <DateField label="Statement_From" {...fromField} />
        <DateField
          label="Statement_To"
          {...toField}
          errorText={toField.errorText || (endsTooEarly && <FormattedMessage id="Choose_Valid_Date" />)}
          onBlur={() => {
            correctToDate()
            toField.onBlur?.()
          }}
          onClose={correctToDate}
        />
        <SelectField label="Format" options={formats} {...form.field('fileFormat')} />
      </Form>
    </>
  )
}
