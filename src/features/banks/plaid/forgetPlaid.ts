import { persistentStorage } from '../../../core/services/persistentStorage'

/** Deletes everything that is stored about an unfinished linking. */
export const forgetPlaid = () => {
  for (const key of ['plaid.linktoken', 'plaid.openOauth', 'plaid.pageAfter', 'oauth_state_id'] as const) {
    void persistentStorage.remove(key)
  }
}
