import type { AccountTransaction } from '../../../contract/records'
import { useUserBanks } from './useUserBanks'

/** The bank account or paycard at the other end of a bank transfer; undefined when it is no longer linked. */
export const useLinkedAccount = ({ partnerReference }: Pick<AccountTransaction, 'partnerReference'>) => {
  const { banks, hasFailed, isLoading, payCards } = useUserBanks()
  const account = [...banks, ...payCards].find(({ userBankID }) => userBankID === Number(partnerReference))
  return { account, isLoading: (isLoading || hasFailed) && !account }
}
