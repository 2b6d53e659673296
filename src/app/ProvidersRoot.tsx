import { ApolloProvider } from '@apollo/client/react'
import { Suspense } from 'react'
import { Router } from 'wouter'
import { CaptureErrorContext, ConfigContext, EventsContext, MetadataContext } from '../core/contexts/contexts'
import { shell } from '../core/services/shell'
import { resolveUserLocale } from '../locale/locales/userLocale'
import { MessagesProvider } from '../locale/messages/MessagesProvider'
import { KeyboardHeightContextProvider } from '../ui/layout/KeyboardHeightContextProvider'
import { ThemeContextProvider } from '../ui/layout/ThemeContextProvider'
import { AppRoot } from './AppRoot'
import { ExceptionBoundary } from './chrome/ExceptionBoundary'
import { FatalErrorDialog } from './chrome/FatalErrorDialog'
import type { AppController } from './startup/AppController'
import { shellRouter, webRouter } from './startup/routerHooks'

/** Provides the contexts that every screen reads, and catches errors while a screen is drawn. */
export function ProvidersRoot({ controller }: { readonly controller: AppController }) {
  const { captureError, events$, graphqlClient, page } = controller
  const { config } = page
  return (
    <MetadataContext value={config.metadata}>
      <CaptureErrorContext value={captureError}>
        <ThemeContextProvider editionTheme={config.metadata.themes.light}>
          <Suspense>
            <MessagesProvider locale={resolveUserLocale({ localesPreferred: [] }, page)}>
              <ExceptionBoundary fallback={<FatalErrorDialog />}>
                <KeyboardHeightContextProvider>
                  <ConfigContext value={config}>
                    <EventsContext value={events$}>
                      <ApolloProvider client={graphqlClient}>
                        <Router base={config.location.basePath} {...(shell ? shellRouter : webRouter)}>
                          <AppRoot controller={controller} />
                        </Router>
                      </ApolloProvider>
                    </EventsContext>
                  </ConfigContext>
                </KeyboardHeightContextProvider>
              </ExceptionBoundary>
            </MessagesProvider>
          </Suspense>
        </ThemeContextProvider>
      </CaptureErrorContext>
    </MetadataContext>
  )
}
