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

test('onUpdate is called once when the answer is in the cache', async () => {
  const { captureError, query, root } = rootWith(() => {})
  const onUpdate = vi.fn()
  await handleEvent(confirmed(onUpdate), root)
  expect(onUpdate).toHaveBeenCalledTimes(1)
  expect([captureError, query].map(({ mock }) => mock.calls.length)).toEqual([0, 0])
})

test('if the cache fails, the user is loaded again before onUpdate is called', async () => {
  const { captureError, query, root } = rootWith(() => {
    throw failure
  })
  const onUpdate = vi.fn(() => expect(query).toHaveBeenCalledTimes(1))
  await handleEvent(confirmed(onUpdate), root)
  expect(onUpdate).toHaveBeenCalledTimes(1)
  expect(captureError).toHaveBeenCalledWith(failure)
})

test('if onUpdate fails, it is not called again', async () => {
  const { captureError, root } = rootWith(() => {})
  const onUpdate = vi.fn(() => {
    throw failure
  })
  await handleEvent(confirmed(onUpdate), root)
  expect(onUpdate).toHaveBeenCalledTimes(1)
  expect(captureError).toHaveBeenCalledWith(failure)
})
