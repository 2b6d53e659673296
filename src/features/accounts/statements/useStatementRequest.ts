/*
 * Holds the state of the statement form and carries out its request. Submitting fetches the
 * statement for the chosen period, makes a CSV or workbook file from the answer unless it already
 * is a PDF, and opens the file on the device. Failures end up in requestError as one or more
 * message ids, which the page can show beside the form.
 */
import { useContext, useState } from 'react'
import type { MessageId } from '../../../../contract/MessageId'
import { oneKeyError } from '../../../../contract/ValidatedError'
import { CaptureErrorContext, EventsContext, UserContext } from '../../../core/contexts/contexts'
import { nativeOpenBlob } from '../../../core/device/nativeOpenBlob'
import { isFileGone } from '../../../core/services/deletedFiles'
import { useFormatMessage, useFormattingLocale } from '../../../locale/messages/MessagesContext'
import { FormStore } from '../../../ui/forms/FormStore'
import { useForm } from '../../../ui/forms/useForm'
import { joinErrors } from '../../../ui/forms/validationErrors'
import { VisitContext } from '../../../ui/pages/VisitContext'
import { fetchStatement } from './fetchStatement'
import {
  hasStatement,
  type StatementValues,
  statementDays,
  statementFileName,
  statementRequestOf,
} from './statementPeriod'

const noAppLines: readonly MessageId[] = [
  'global.Loading_Error',
  'global.Your_device_cannot_open_filetype',
  'global.Please_install_an_app_to_open_these_types_of_files',
]

const startValues = (): StatementValues => {
  const { today } = statementDays()
  return { fileFormat: 'pdf', fromDate: today, toDate: today }
}

/** The form for a statement. It requests the statement and opens it as a file. */
export function useStatementRequest() {
  const captureError = useContext(CaptureErrorContext)
  const events = useContext(EventsContext)
  const user = useContext(UserContext)
  const visit = useContext(VisitContext)
  const formatMessage = useFormatMessage()
  const locale = useFormattingLocale()
  const [requestError, setRequestError] = useState<MessageId | readonly MessageId[] | null>(null)
  // The initializer runs only once, so all renders share one store, which correctToDate also reads
  // and changes.
  const [store] = useState(() => new FormStore(startValues()))

  const form = useForm<StatementValues>({
    name: 'statements',
    values: store,
    canBeLeft: true,
    // Checks each day by itself, so an error belongs to the field with the wrong day. The order of
    // the two days is the concern of correctToDate.
    validate: (values) => {
      const wrong = (['fromDate', 'toDate'] as const).filter((name) => !hasStatement(values[name]))
      const error = joinErrors(...wrong.map((name) => oneKeyError(name)))
      return error ? { error } : { error, value: values }
    },
    submit: async (values) => {
      setRequestError(null)
      const { body, status } = await fetchStatement(user.id, statementRequestOf(values))
      // The body is null if the answer wasn't a statement, even with status 200. Status 0, when no
      // answer came, also ends here.
      if (status !== 200 || !body) {
        setRequestError(status === 401 ? 'global.Authentication_Error' : 'global.Unexpected_Server_Error')
        return undefined
      }
      try {
        const file =
          values.fileFormat === 'pdf'
            ? body
            : await (await import('./statementFile')).statementFile(
                body,
                values.fileFormat,
                formatMessage,
                locale,
              )
        // The user may have left while the statement was loading or being made. Then no file opens
        // and no event is sent.
        if (visit.isLeft) return undefined
        await nativeOpenBlob(file, statementFileName(values))
        events.next({ name: 'user.statement.saved' })
      } catch (error) {
        // The form itself says this.
        if (isFileGone(error)) throw error
        // A device without a suitable app is an expected case: the user gets advice, and the error
        // isn't reported.
        const hasNoApp = (error as { noAppToOpenWith?: boolean }).noAppToOpenWith
        if (!hasNoApp) captureError(error)
        setRequestError(hasNoApp ? noAppLines : 'global.Loading_Error')
      }
      return undefined
    },
  })

  /**
   * Makes sure that the period doesn't end before it begins. Call this only after the user has finished typing: on the
   * way to 2026, the year is 0202.
   */
  const correctToDate = () => {
    const { fromDate, toDate } = store.get().values
    // ISO dates compare correctly as strings. From 2026-12-20 to 2026-12-10 becomes December 20
    // for both. An empty end date stays empty.
    if (hasStatement(fromDate) && toDate && toDate < fromDate) store.setValues({ toDate: fromDate })
  }
  return { correctToDate, form, requestError }
}
