export type CaptureError = (error: unknown, extras?: Readonly<Record<string, unknown>>) => void

/** What the client needs of an error-report service. */
export interface ErrorReporter {
  captureException(error: unknown, extras?: Readonly<Record<string, unknown>>): void
  addBreadcrumb(breadcrumb: { category: string; level: 'info'; message: string }): void
}

/** Reports errors to the error-report service, or to the console if there is none. */
export const makeCaptureError =
  (reporter: ErrorReporter | null): CaptureError =>
  (error, extras = {}) => {
    if (reporter) {
      const cause = (error as { originalError?: unknown } | null)?.originalError ?? error
      reporter.captureException(cause, extras)
      return
    }
    for (const [name, value] of Object.entries(extras)) console.warn('Error info', name, value)
    console.error(error)
  }
