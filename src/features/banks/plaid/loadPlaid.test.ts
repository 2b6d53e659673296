import { expect, test, vi } from 'vitest'
import { openPlaid, type Plaid } from './loadPlaid'

test('events of a closed dialog are ignored', () => {
  const options = { token: 'link', onEvent: vi.fn(), onExit: vi.fn(), onSuccess: vi.fn() }
  const create = vi.fn((_: Parameters<Plaid['create']>[0]) => ({ open: () => {}, destroy: () => {} }))
  openPlaid({ create }, options)
  const dialog = create.mock.calls[0]?.[0]
  dialog?.onEvent('OPEN')
  dialog?.onExit(null)
  dialog?.onEvent('OPEN_OAUTH')
  dialog?.onExit(null)
  expect(options.onEvent.mock.calls).toEqual([['OPEN']])
  expect(options.onExit).toHaveBeenCalledTimes(1)
})
