import { useEffect, useMemo, useState } from 'react'
import visitorQuery from '../../../contract/documents/VisitorQuery.graphql'
import { signedOutUser } from '../../core/graphql/signedOutUser'
import { csrfTokenStore } from '../../core/services/csrfTokenStore'
import { signOutIsPending } from '../../features/auth/signOut/signOutPendingFlag'
import type { AppController } from '../startup/AppController'

/**
 * The user while nobody is signed in. The host's answer has the visitor's country and the CSRF token for a sign-in. The
 * client asks for it only after the last user's session has ended.
 */
export function useVisitor({ graphqlClient: client, page }: AppController, isPresent: boolean) {
  const { appCountries } = page.config.metadata
  const [countryCode, setCountryCode] = useState(page.config.countryGuess ?? 'US')

  useEffect(() => {
    if (!isPresent) return
    // A sign-out that the host has not received yet still needs its token at the next start.
    if (!signOutIsPending()) csrfTokenStore.clear()
    client.query({ query: visitorQuery, fetchPolicy: 'no-cache' }).then(
      ({ data }) => data?.user?.address.countryCode && setCountryCode(data.user.address.countryCode),
      // Without an answer the guessed country stays. The next call to the host also brings a token.
      () => {},
    )
  }, [client, isPresent])

  return useMemo(
    () => signedOutUser(appCountries.includes(countryCode) ? countryCode : (appCountries[0] ?? 'US')),
    [appCountries, countryCode],
  )
}
