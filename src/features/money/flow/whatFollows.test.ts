import { expect, test } from 'vitest'
import { type Answer, type Sent, type Standing, whatFollows } from './whatFollows'

test.each<[Standing, Sent | undefined, Answer, ReturnType<typeof whatFollows>]>([
  ['waits', undefined, undefined, 'stay'],
  // Another window was faster.
  ['isAlive', undefined, undefined, 'receipt'],
  ['isOver', undefined, undefined, 'receipt'],

  ['waits', 'confirm', undefined, 'stay'],
  // The money has moved, even if the answer comes later.
  ['isAlive', 'confirm', undefined, 'receipt'],
  ['isOver', 'confirm', undefined, 'stay'],
  // For example, cash that still waits at a counter.
  ['waits', 'confirm', 'done', 'receipt'],
  ['isOver', 'confirm', 'done', 'receipt'],
  ['waits', 'confirm', 'refused', 'refused'],
  ['isOver', 'confirm', 'refused', 'receipt'],
  ['waits', 'confirm', 'unknown', 'unknown'],
  ['isAlive', 'confirm', 'unknown', 'receipt'],

  ['waits', 'cancel', undefined, 'stay'],
  ['isAlive', 'cancel', undefined, 'stay'],
  ['isOver', 'cancel', undefined, 'stay'],
  ['isOver', 'cancel', 'done', 'cancelled'],
  ['isAlive', 'cancel', 'refused', 'receipt'],
  ['waits', 'cancel', 'refused', 'refused'],
  ['waits', 'cancel', 'unknown', 'unknown'],
  ['isOver', 'cancel', 'unknown', 'receipt'],
])('transaction %s, sent "%s", answer "%s": "%s" follows', (standing, sent, answer, follows) => {
  expect(whatFollows(standing, sent, answer)).toBe(follows)
})
