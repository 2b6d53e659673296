import type { User } from '../../../../contract/records'
import { outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'

/** Lets the host write to somebody who has no account yet, in the user's language. */
export const inviteByEmail = (user: User, email: string, requestID: string) =>
  outcomeOf(
    request
      .post('/server/user/invite/email')
      .requestID(requestID)
      .send({ appId: user.appID, email, localesPreferred: user.localesPreferred, userId: user.id })
      .timeout(5000),
  )
