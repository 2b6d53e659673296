import type { User } from '../../../contract/records'
import { outcomeOf } from '../../app/services/outcomeOf'
import { request } from '../../app/services/request'

/** Lets the host write to somebody who has no account yet, in the user's language. */
export const inviteByEmail = (baseUrl: string, user: User, email: string, requestID: string) =>
  outcomeOf(
    request
      .post(`${baseUrl}/server/user/invite/email`)
      .requestID(requestID)
      .send({ appId: user.appID, email, localesPreferred: user.localesPreferred, userId: user.id })
      .withCredentials()
      .timeout(5000),
  )
