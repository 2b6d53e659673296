import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { AppEvent } from '../../core/services/AppEvent'
import { NoticeStore } from './NoticeStore'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const received = (amount: number): AppEvent => ({
  name: 'user.wallet.transactions.receive',
  data: { amount, currencyCode: 'USD', transStateID: 1, transTypeID: 10 },
})

test('a second notice waits for a blocking one and comes shortly after it', () => {
  const notices = new NoticeStore()
  notices.handle({ name: 'user.pin.create.success' })
  notices.handle({ name: 'user.pin.edit.success' })
  expect(notices.get()?.messageId).toBe('global.Pin_Create_Success')
  notices.dismiss()
  expect(notices.get()).toBeNull()
  vi.advanceTimersByTime(200)
  expect(notices.get()?.messageId).toBe('global.Pin_Edit_Success')
})

test('a press elsewhere closes a notice once it could be read', () => {
  const notices = new NoticeStore()
  notices.handle({ name: 'user.pin.create.success' })
  vi.advanceTimersByTime(300)
  notices.pass()
  expect(notices.get()?.messageId).toBe('global.Pin_Create_Success')
  vi.advanceTimersByTime(700)
  notices.pass()
  expect(notices.get()).toBeNull()
})

test('money that went out says nothing, and keeps nothing waiting', () => {
  const notices = new NoticeStore()
  notices.handle(received(-25))
  expect(notices.get()).toBeNull()
  notices.handle(received(25))
  expect(notices.get()?.money?.amount).toBe(25)
})

test('what answers the own press goes before news of money, which comes afterwards', () => {
  const notices = new NoticeStore()
  for (const amount of [25, 30]) notices.handle(received(amount))
  notices.handle({
    name: 'user.wallet.transaction.archive.success',
    data: { archived: true, transID: 1, doUndo: () => {} },
  })
  expect(notices.get()?.action?.labelId).toBe('global.Undo')
  notices.handle(received(35))
  expect(notices.get()?.action?.labelId).toBe('global.Undo')
  const amounts = [25, 30, 35].map(() => {
    notices.dismiss()
    vi.advanceTimersByTime(200)
    return notices.get()?.money?.amount
  })
  expect(amounts).toEqual([25, 30, 35])
})

test('a lost connection is told after five seconds and until it is back', () => {
  const notices = new NoticeStore()
  notices.handle({ name: 'socket.disconnected' })
  vi.advanceTimersByTime(4000)
  notices.handle({ name: 'socket.connected' })
  vi.advanceTimersByTime(4000)
  expect(notices.get()).toBeNull()

  notices.handle({ name: 'socket.disconnected' })
  vi.advanceTimersByTime(5000)
  notices.dismiss()
  expect(notices.get()?.messageId).toContain('Network Connection')
  notices.handle({ name: 'socket.connected' })
  expect(notices.get()).toBeNull()
})

test('a lost connection puts off what the user has yet to answer', () => {
  const notices = new NoticeStore()
  notices.handle({ name: 'user.transaction-retry', data: { retryHandler: () => {} } })
  notices.handle({ name: 'socket.disconnected' })
  vi.advanceTimersByTime(5000)
  expect(notices.get()?.messageId).toContain('Network Connection')
  notices.handle({ name: 'socket.connected' })
  vi.advanceTimersByTime(200)
  expect(notices.get()?.isRetry).toBe(true)
})

test('a notice that is closed twice does not take the next one with it', () => {
  const notices = new NoticeStore()
  for (const amount of [1, 2, 3]) notices.handle(received(amount))
  notices.dismiss()
  notices.dismiss()
  vi.advanceTimersByTime(1000)
  expect(notices.get()?.money?.amount).toBe(2)
})

test('a sign-out leaves no notice to the next user', () => {
  const notices = new NoticeStore()
  notices.handle(received(25))
  notices.handle(received(30))
  notices.handle({ name: 'user.sign-out.request', reason: 'asked' })
  vi.advanceTimersByTime(1000)
  expect(notices.get()).toBeNull()
})

test('the offer to send money again ends when it was sent', () => {
  const notices = new NoticeStore()
  const lost: AppEvent = { name: 'user.transaction-retry', data: { retryHandler: () => {} } }
  notices.handle(lost)
  notices.handle(lost)
  vi.advanceTimersByTime(200)
  expect(notices.get()?.messageId).toBe('global.Connection_Failure')
  notices.handle({ name: 'wallet.send-money.initiate.success', data: {} })
  vi.advanceTimersByTime(1000)
  expect(notices.get()).toBeNull()
})
