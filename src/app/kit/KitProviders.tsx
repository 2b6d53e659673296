import { Suspense, useState } from 'react'
import { Subject } from 'rxjs'
import { Router } from 'wouter'
import { memoryLocation } from 'wouter/memory-location'
import type { User } from '../../../contract/records'
import { editions } from '../../../editions/editions'
import {
  CaptureErrorContext,
  EventsContext,
  MetadataContext,
  UserContext,
} from '../../core/contexts/contexts'
import type { AppEvent } from '../../core/services/AppEvent'
import { MessagesProvider } from '../../locale/messages/MessagesProvider'
import { CenteredSpinner } from '../../ui/controls/CenteredSpinner'
import { KeyboardHeightContextProvider } from '../../ui/layout/KeyboardHeightContextProvider'
import { ThemeContextProvider } from '../../ui/layout/ThemeContextProvider'
import { Visit } from '../../ui/pages/Visit'
import { Kit } from './Kit'

export interface KitChoice {
  readonly edition: string
  readonly locale: string
  readonly isSubmitting: boolean
}

const asked = new URLSearchParams(location.search)
const events = new Subject<AppEvent>()
const { hook } = memoryLocation({ path: '/dashboard/transactions/all' })
const user = {
  id: 7,
  address: { countryCode: 'US' },
  accounts: [],
  activeAccount: { isDebit: false },
  auth: { locked: false },
} as unknown as User

/**
 * Provides the contexts that the controls have in the client. The URL can choose an edition and a language, as in
 * "?edition=obrin&locale=es".
 */
export function KitProviders() {
  const [choice, setChoice] = useState<KitChoice>({
    edition: asked.get('edition') ?? 'tolvana',
    locale: asked.get('locale') ?? 'en',
    isSubmitting: asked.has('submitting'),
  })
  const { metadata } = editions.find(({ name }) => name === choice.edition) ?? editions[0] ?? {}
  if (!metadata) return null
  return (
    <MetadataContext value={metadata}>
      <CaptureErrorContext value={console.error}>
        <EventsContext value={events}>
          <UserContext value={user}>
            <Router hook={hook}>
              <ThemeContextProvider editionTheme={metadata.themes.light}>
                <Suspense fallback={<CenteredSpinner />}>
                  <MessagesProvider locale={choice.locale}>
                    <KeyboardHeightContextProvider>
                      <Visit>
                        <Kit choice={choice} onChoose={setChoice} />
                      </Visit>
                    </KeyboardHeightContextProvider>
                  </MessagesProvider>
                </Suspense>
              </ThemeContextProvider>
            </Router>
          </UserContext>
        </EventsContext>
      </CaptureErrorContext>
    </MetadataContext>
  )
}
