/** Hashes passwords, PINs and the numbers of linked accounts, and compares them. */

import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto'

// Low, because the demo's users are created at every start.
const cost = { N: 1024 }

export const hashOf = (secret: string) => {
  const salt = randomBytes(16)
  return `${salt.toString('hex')}:${scryptSync(secret, salt, 32, cost).toString('hex')}`
}

export const isSecretOf = (hash: string, secret: string) => {
  const [salt = '', expected = ''] = hash.split(':')
  return timingSafeEqual(scryptSync(secret, Buffer.from(salt, 'hex'), 32, cost), Buffer.from(expected, 'hex'))
}
