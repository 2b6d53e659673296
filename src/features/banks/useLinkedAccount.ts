import type { AccountTransaction } from '../../../contract/records'
import { useUserBanks } from './useUserBanks'

/**
 * The bank account or paycard on the other side of a bank transfer. `account` is undefined if it is no longer linked.
 */
export const useLinkedAccount = ({ partnerReference }: Pick<AccountTransaction, 'partnerReference'>) => {
  const { banks, hasFailed, isLoading, payCards } = useUserBanks()
  const account = [...banks, ...payCards].find(({ userBankID }) => userBankID === Number(partnerReference))
  return { account, isLoading: (isLoading || hasFailed) && !account }
}
