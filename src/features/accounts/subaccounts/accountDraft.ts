import { SUB_ACCOUNT_TYPE } from '../../../../contract/enumerations'
import { browserStorage } from '../../../core/services/browserStorage'

const nameKey = 'presumed.next.account.name'
const typeKey = 'presumed.next.account.type'

export interface NewAccount {
  readonly accountName: string
  readonly accountType: number
}

/** Keeps the form for a new account while the user reads the terms, so that nothing must be typed twice. */
export const accountDraft = {
  get: (): NewAccount => ({
    accountName: browserStorage.get(nameKey) ?? '',
    accountType: Number(browserStorage.get(typeKey) ?? SUB_ACCOUNT_TYPE.SECONDARY),
  }),
  set: ({ accountName, accountType }: NewAccount) => {
    browserStorage.set(nameKey, accountName)
    browserStorage.set(typeKey, String(accountType))
  },
  drop: () => {
    browserStorage.remove(nameKey)
    browserStorage.remove(typeKey)
  },
}
