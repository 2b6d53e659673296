import { useQuery } from '@apollo/client/react'
import { useContext } from 'react'
import userBanksQuery from '../../contract/documents/UserBanks.graphql'
import type { UserBank } from '../../contract/records'
import { UserContext } from '../app/contexts/contexts'

const none: readonly UserBank[] = []

/** The user's linked bank accounts and pay cards. They load with the first screen that asks. */
export const useUserBanks = () => {
  const { id: userID } = useContext(UserContext)
  const { data, loading } = useQuery(userBanksQuery, { variables: { userID }, skip: userID === 0 })
  return { banks: data?.user?.banks ?? none, payCards: data?.user?.payCards ?? none, isLoading: loading }
}
