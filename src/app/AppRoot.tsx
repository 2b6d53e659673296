import { useQuery } from '@apollo/client/react'
import { lazy, Suspense, useEffect, useMemo, useState } from 'react'
import userQuery from '../../contract/documents/UserQuery.graphql'
import { LocalesContext, UserContext } from '../core/contexts/contexts'
import { useEvents } from '../core/contexts/useEvents'
import { wholeUser } from '../core/graphql/wholeUser'
import { importWithRetry } from '../core/services/importWithRetry'
import { shell } from '../core/services/shell'
import { UserIdle } from '../features/auth/idle/UserIdle'
import { ContactsProvider } from '../features/contacts/ContactsProvider'
import { PhonePrompt } from '../features/profile/phone/PhonePrompt'
import { ChatProvider } from '../features/support/chat/ChatProvider'
import { resolveUserLocale, resolveUserLocales } from '../locale/locales/userLocale'
import { MessagesProvider } from '../locale/messages/MessagesProvider'
import { useLocation } from '../ui/pages/router'
import { AccountClosure } from './chrome/AccountClosure'
import { NoticeStore } from './chrome/NoticeStore'
import { PageChrome } from './chrome/PageChrome'
import { UserLoading } from './chrome/UserLoading'
import { VersionCheck } from './chrome/VersionCheck'
import { handleEvent } from './session/handleEvent'
import { useSession } from './session/useSession'
import { useSignedInServices } from './session/useSignedInServices'
import { useVisitor } from './session/useVisitor'
import type { AppController } from './startup/AppController'

// Loaded separately, because no page has to wait for notices.
const Notices = lazy(() => importWithRetry(() => import('./chrome/Notices')))
/** Handles the phone's back button. A browser has its own. */
const ExitModal = shell && lazy(() => importWithRetry(() => import('../features/auth/signOut/ExitModal')))
const PhoneServices = shell && lazy(() => importWithRetry(() => import('./phone/PhoneServices')))

interface Props {
  readonly controller: AppController
}

/** Loads the current user, keeps the user's data up to date, and shows the page in the user's language. */
export function AppRoot({ controller }: Props) {
  const { events$: events, page } = controller
  const session = useSession(controller)
  const { isSigningOut } = session
  const isSignedIn = session.base.userID !== 0

  const visitor = useVisitor(controller, !isSignedIn && !isSigningOut)
  const { data, error } = useQuery(userQuery, { variables: session.base, skip: !isSignedIn })
  const cached = isSignedIn ? data?.user : null
  const signedIn = useMemo(() => cached && wholeUser(cached), [cached])
  const user = signedIn ?? visitor
  const locale = resolveUserLocale(user, page)
  useEffect(() => {
    // Screen readers use it to choose a voice, and browsers to offer a translation.
    document.documentElement.lang = locale
  }, [locale])

  const [notices] = useState(() => new NoticeStore())
  const [, navigate] = useLocation()
  useEvents(notices.handle)
  useEvents((event) => void handleEvent(event, { controller, navigate, session, user }))
  useSignedInServices(controller, signedIn)

  // The host returns null if this page's session has ended.
  const isGone = isSignedIn && data?.user === null
  useEffect(() => {
    if (isGone) events.next({ name: 'user.sign-out.request', reason: 'over' })
  }, [events, isGone])

  if (isSignedIn && !signedIn) {
    if (error) throw error
    return <UserLoading />
  }
  return (
    <Suspense fallback={<UserLoading />}>
      <UserContext value={user}>
        <LocalesContext value={resolveUserLocales(user, page)}>
          <MessagesProvider locale={locale} countryCode={user.address.countryCode} isSignedIn={isSignedIn}>
            <ContactsProvider key={user.id}>
              {/* With this key, locking the client closes everything that is open, including the menu. */}
              <ChatProvider>
                <PageChrome key={`${user.id}:${user.auth.locked}`} notices={notices} />
              </ChatProvider>
            </ContactsProvider>
            {/* Outside the page: on the way to another page, screen readers would read the notice again. */}
            <Suspense>
              <Notices store={notices} />
            </Suspense>
            <UserIdle />
            <PhonePrompt />
            <AccountClosure />
            <Suspense>{ExitModal && <ExitModal />}</Suspense>
            <VersionCheck />
            <Suspense>{PhoneServices && <PhoneServices />}</Suspense>
          </MessagesProvider>
        </LocalesContext>
      </UserContext>
    </Suspense>
  )
}
