import { useApolloClient } from '@apollo/client/react'
import { useContext, useEffect } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import { writeRecord } from '../../../core/graphql/writeRecord'

/**
 * For users whose employer has confirmed their e-mail address or phone number, but who haven't verified the number
 * themselves. Stores that they have reached the home page anyway.
 */
export function useSkipPreverified() {
  const { cache } = useApolloClient()
  const { id, isPreverifiedSkipped, profiles } = useContext(UserContext)
  const { email, phone } = profiles.local
  const isSkipped = !isPreverifiedSkipped && (email.preverified || phone.preverified) && !phone.verified
  useEffect(() => {
    if (isSkipped) writeRecord(cache, { __typename: 'User', id, isPreverifiedSkipped: true })
  }, [cache, id, isSkipped])
}
