import type { ClientConfig } from '../../../contract/pageConfig'
import type { ErrorReporter } from '../services/captureError'
import { isPhoneShell } from '../services/shell'
import { allWithoutTokens } from './withoutTokens'

type Client = typeof import('@sentry/browser')

/**
 * The error-report service, unless the build switches it off. Its package loads beside the client; what happens before
 * it is there is reported then.
 */
export const startErrorReports = ({ env, release, sentry }: ClientConfig): ErrorReporter | null => {
  if (sentry.disabled) return null
  const platform = isPhoneShell ? `${isPhoneShell}-${env}` : 'web'
  const loading = import('@sentry/browser').then((client: Client) => {
    client.init({
      dsn: `https://${sentry.publicKey}@sentry.io/${sentry.projectId}`,
      release: `${release}-${platform}`,
      beforeBreadcrumb: ({ data, ...rest }) =>
        rest.message?.startsWith('Warning: ') ? null : { ...rest, data: data && allWithoutTokens(data) },
      beforeSend: ({ request, ...event }) => ({
        ...event,
        request: request && {
          ...allWithoutTokens(request),
          headers: request.headers && allWithoutTokens(request.headers),
        },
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
