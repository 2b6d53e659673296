import { expect, test, vi } from 'vitest'
import type { User } from '../../../contract/records'
import type { AppEvent } from '../../core/services/AppEvent'
import { handleEvent, type Root } from './handleEvent'

const failure = new Error('The cache is broken.')

const rootWith = (batch: () => void) => {
  const captureError = vi.fn()
  const query = vi.fn(async () => ({ data: null }))
  const root = {
    controller: { captureError, graphqlClient: { cache: { batch }, query } },
    session: { base: { accountID: 1, userID: 7 } },
    user: { accounts: [] as User['accounts'], publicID: 'ana' } as User,
  }
  return { captureError, query, root: root as unknown as Root }
}

const confirmed = (onUpdate: () => void): AppEvent => ({
  name: 'wallet.send-money.confirm.success',
  data: {},
  onUpdate,
})

test('a screen goes on once the answer is in the cache', async () => {
  const { captureError, query, root } = rootWith(() => {})
  const onUpdate = vi.fn()
  await handleEvent(confirmed(onUpdate), root)
  expect(onUpdate).toHaveBeenCalledTimes(1)
  expect([captureError, query].map(({ mock }) => mock.calls.length)).toEqual([0, 0])
})

test('an answer that breaks the cache is reported, the truth is asked for, and the screen goes on all the same', async () => {
  const { captureError, query, root } = rootWith(() => {
    throw failure
  })
  const onUpdate = vi.fn(() => expect(query).toHaveBeenCalledTimes(1))
  await handleEvent(confirmed(onUpdate), root)
  expect(onUpdate).toHaveBeenCalledTimes(1)
  expect(captureError).toHaveBeenCalledWith(failure)
})

test('a screen that fails while it goes on is not called again', async () => {
  const { captureError, root } = rootWith(() => {})
  const onUpdate = vi.fn(() => {
    throw failure
  })
  await handleEvent(confirmed(onUpdate), root)
  expect(onUpdate).toHaveBeenCalledTimes(1)
  expect(captureError).toHaveBeenCalledWith(failure)
})
