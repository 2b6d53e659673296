import type { ApolloClient } from '@apollo/client'
import { Subject } from 'rxjs'
import type { PageConfig } from '../../../contract/pageConfig'
import { makeGraphqlClient } from '../../core/graphql/makeGraphqlClient'
import type { AppEvent, AppEvents } from '../../core/services/AppEvent'
import { type CaptureError, type ErrorReporter, makeCaptureError } from '../../core/services/captureError'
import { request } from '../../core/services/request'
import { shell } from '../../core/services/shell'

/**
 * What a running client needs everywhere: its configuration, its events and its connection to the API host. There is
 * one in each page.
 */
export class AppController {
  readonly page: PageConfig
  readonly events$: AppEvents = new Subject<AppEvent>()
  readonly graphqlClient: ApolloClient
  readonly captureError: CaptureError

  constructor(page: PageConfig, reporter: ErrorReporter | null) {
    const { clientOverrides, config } = page
    const ownUrl = shell ? config.location.url : location.origin
    this.page = page
    this.captureError = makeCaptureError(reporter)
    this.graphqlClient = makeGraphqlClient({
      baseUrl: clientOverrides?.url ?? ownUrl,
      events: this.events$,
      reporter,
      isProduction: config.env === 'production',
    })
    request.init({ events: this.events$, baseUrl: clientOverrides?.url ?? config.location.url })
  }
}
