import { defineConfig } from 'vitest/config'
import { BaseSequencer, type TestSpecification } from 'vitest/node'
import { testTimeout } from '../scripts/testTimeout.ts'
import client from '../vite.config.ts'

/** These files are small, but run long. If they started last, one processor would be busy while the others wait. */
const isLong = ({ moduleId }: TestSpecification) =>
  /everyPage|everyReceipt|moneyRefusals|hurriedPerson|linkedAccounts|cardRequest|fieldHabits|byFinger/.test(
    moduleId,
  )

class LongFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    const sorted = await super.sort(files)
    return sorted.sort((a, b) => Number(isLong(b)) - Number(isLong(a)))
  }
}

export default defineConfig({
  plugins: client.plugins,
  test: {
    include: ['e2e/**/*.journey.ts'],
    // Each step has its own timeout. These end a journey that hangs between two steps.
    testTimeout: 15 * testTimeout(),
    hookTimeout: 5 * testTimeout(),
    expect: { poll: { timeout: testTimeout() } },
    // One worker for each processor. A worker uses the same host and browser for all its files.
    maxWorkers: '100%',
    isolate: false,
    sequence: { sequencer: LongFirst },
  },
})
