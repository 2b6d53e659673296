import type { ClientConfig } from '../../../contract/pageConfig'
import type { ErrorReporter } from '../../core/services/captureError'
import { redacted } from '../../core/services/redacted'
import { isPhoneShell } from '../../core/services/shell'

type Client = typeof import('@sentry/browser')

/**
 * The error-report service, or null if the build switches it off. Its package is loaded in the background. Errors that
 * happen earlier are reported when it is ready.
 */
export const startErrorReports = ({ env, release, sentry }: ClientConfig): ErrorReporter | null => {
  if (sentry.disabled) return null
  const platform = isPhoneShell ? `${isPhoneShell}-${env}` : 'web'
  const loading = import('@sentry/browser').then((client: Client) => {
    client.init({
      dsn: `https://${sentry.publicKey}@${sentry.host ?? 'sentry.io'}/${sentry.projectId}`,
      environment: env,
      release: `${release}-${platform}`,
      dataCollection: { cookies: false, httpBodies: [], userInfo: false },
      beforeBreadcrumb: (breadcrumb) => (breadcrumb.message?.startsWith('Warning: ') ? null : breadcrumb),
      // The other parts are ids and facts about the browser.
      beforeSend: ({ breadcrumbs, exception, extra, message, request, ...event }) => ({
        ...event,
        ...redacted({ breadcrumbs, exception, extra, message, request }),
      }),
    })
    return client
  })
  const use = (action: (client: Client) => void) => void loading.then(action, () => {})
  return {
    captureException: (error, extra = {}) => use((client) => client.captureException(error, { extra })),
    addBreadcrumb: (breadcrumb) => use((client) => client.addBreadcrumb(breadcrumb)),
  }
}
