import { hashOf } from '../records/passwords.ts'
import { refuse, refuseAs } from '../transport/Refusal.ts'
import type { SignedInCalls } from '../transport/restCalls.ts'
import { checkPassword } from './signIn.ts'

/** What a new password must satisfy, as the client's form tells it. */
const rules: readonly (readonly [RegExp, type: string, name?: string])[] = [
  [/^.{8,}$/s, 'string.min'],
  [/^.{0,16}$/s, 'string.max'],
  [/[\d!@#%&_$^*()-]/, 'string.pattern.name', 'requiredCharacters'],
  [/^[A-Za-z\d!@#%&_$^*()-]*$/, 'string.pattern.name', 'characterWhitelist'],
]

export const refuseUnfitPassword = (key: string, password: string) => {
  const broken = rules.find(([pattern]) => !pattern.test(password))
  if (!broken) return
  const [, type, name = null] = broken
  refuseAs([key], type, { name })
}

export const changePasswordCalls: SignedInCalls = {
  'POST /server/user/change-password': ({ body, host: { records }, user }) => {
    const [oldPassword, newPassword] = ['oldPassword', 'newPassword'].map((name) => {
      const value = body.value(name)
      return typeof value === 'string' ? value : refuse(name)
    }) as [string, string]

    checkPassword(records, user.id, oldPassword, 'oldPassword')
    refuseUnfitPassword('newPassword', newPassword)
    if (newPassword === oldPassword) refuse('newPassword')
    if (body.value('confirmNewPassword') !== newPassword) refuse('confirmNewPassword')

    records.credentials.set(user.id, { passwordHash: hashOf(newPassword), failures: [] })
    records.changeUser(user.id, { needsPasswordUpdate: false })
  },
}
