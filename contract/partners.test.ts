import { expect, test } from 'vitest'
import { partners } from './partners'

const atCounters = [...partners.values()].filter(({ counters }) => counters)

test.each(atCounters)('$name has a unique name, and pays out or takes in cash', ({ counters, name }) => {
  expect([...partners.values()].filter((other) => other.name === name)).toHaveLength(1)
  expect(counters?.withdraw ?? counters?.deposit).toBeTruthy()
})
