import { request } from '../../core/services/request'
import { errorKey, type ValidationErrors } from './validationErrors'

const secretKeys = /password|pin$|code$|ssn|socialSecurity/i

/** Reports markup that a user has tried to enter. Only once for each field, and not for each further letter. */
export const reportCorruptInput = (userID: number, before: ValidationErrors, now: ValidationErrors) => {
  if (!userID) return
  for (const details of now) {
    const { key, v: input } = details.context ?? {}
    const isNew = !before.some((old) => old.type === details.type && errorKey(old) === errorKey(details))
    if (details.type !== 'string.corrupt' || !isNew || !key || !input || secretKeys.test(key)) continue
    request
      .post('/server/user/xss/log')
      .send({ userID, key, input })
      .end(() => {})
  }
}
