import type { User } from '../../../../contract/records'
import { outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'

/** The host sends the invitation in the language of the user who invites. */
export const inviteByEmail = (user: User, email: string, requestID: string) =>
  outcomeOf(
    request
      .post('/server/user/invite/email')
      .requestID(requestID)
      .send({ appId: user.appID, email, localesPreferred: user.localesPreferred, userId: user.id })
      .timeout(5000),
  )
