import { useEffect, useMemo, useState } from 'react'
import visitorQuery from '../../../contract/documents/VisitorQuery.graphql'
import { signedOutUser } from '../../core/graphql/signedOutUser'
import { csrfTokenStore } from '../../core/services/csrfTokenStore'
import { signOutIsPending } from '../../features/auth/signOut/signOutPendingFlag'
import type { AppController } from '../startup/AppController'

/**
 * The user while nobody is signed in. The host's answer tells the visitor's country and brings the token with which
 * someone can sign in; it is asked for once no session of a former user is left to be ended.
 */
export function useVisitor({ graphqlClient: client, page }: AppController, isPresent: boolean) {
  const { appCountries } = page.config.metadata
  const [countryCode, setCountryCode] = useState(page.config.countryGuess ?? 'US')

  useEffect(() => {
    if (!isPresent) return
    // A sign-out that could not be told yet still needs its token at the next start.
    if (!signOutIsPending()) csrfTokenStore.clear()
    client.query({ query: visitorQuery, fetchPolicy: 'no-cache' }).then(
      ({ data }) => data?.user?.address.countryCode && setCountryCode(data.user.address.countryCode),
      // Without an answer the guess stays; the next call to the host brings a token as well.
      () => {},
    )
  }, [client, isPresent])

  return useMemo(
    () => signedOutUser(appCountries.includes(countryCode) ? countryCode : (appCountries[0] ?? 'US')),
    [appCountries, countryCode],
  )
}
