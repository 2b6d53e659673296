import { useQuery } from '@apollo/client/react'
import { useContext } from 'react'
import userBanksQuery from '../../../contract/documents/UserBanks.graphql'
import type { UserBank } from '../../../contract/records'
import { UserContext } from '../../core/contexts/contexts'

const none: readonly UserBank[] = []

/** The user's linked bank accounts and paycards. They are loaded when a screen first needs them. */
export const useUserBanks = () => {
  const { id: userID } = useContext(UserContext)
  const { data, loading, refetch } = useQuery(userBanksQuery, { variables: { userID }, skip: userID === 0 })
  const user = data?.user
  return {
    banks: user?.banks ?? none,
    payCards: user?.payCards ?? none,
    isLoading: loading && !user,
    /** Loading has failed. The lists are empty, but the user may have accounts. */
    hasFailed: userID !== 0 && !loading && !user,
    retry: refetch,
  }
}
