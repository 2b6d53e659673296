import { useApolloClient } from '@apollo/client/react'
import { useContext, useEffect } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import { writeRecord } from '../../../core/graphql/writeRecord'

/** An employer has vouched for the user, whose own phone number isn't proved yet: home has opened all the same. */
export function useSkipPreverified() {
  const { cache } = useApolloClient()
  const { id, isPreverifiedSkipped, profiles } = useContext(UserContext)
  const { email, phone } = profiles.local
  const isSkipped = !isPreverifiedSkipped && (email.preverified || phone.preverified) && !phone.verified
  useEffect(() => {
    if (isSkipped) writeRecord(cache, { __typename: 'User', id, isPreverifiedSkipped: true })
  }, [cache, id, isSkipped])
}
