import { defineConfig } from 'vitest/config'
import { BaseSequencer, type TestSpecification } from 'vitest/node'
import { testTimeout } from '../scripts/testTimeout.ts'
import client from '../vite.config.ts'

/** Small files with long tables. Begun last, they would keep one processor busy while the others wait. */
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
    // Each step has its own limit; these end what hangs between two steps.
    testTimeout: 15 * testTimeout(),
    hookTimeout: 5 * testTimeout(),
    expect: { poll: { timeout: testTimeout() } },
    // A worker for each processor, which keeps its host and browser from file to file.
    maxWorkers: '100%',
    isolate: false,
    sequence: { sequencer: LongFirst },
  },
})
