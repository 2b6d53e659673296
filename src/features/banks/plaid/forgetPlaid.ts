import { persistentStorage } from '../../../core/services/persistentStorage'

/** Ends a linking that waits for its user to come back from the bank. */
export const forgetPlaid = () => {
  for (const key of ['plaid.linktoken', 'plaid.openOauth', 'plaid.pageAfter', 'oauth_state_id'] as const) {
    void persistentStorage.remove(key)
  }
}
