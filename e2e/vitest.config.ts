import { defineConfig } from 'vitest/config'
import client from '../vite.config.ts'
import { stepLimit } from './stepLimit.ts'

export default defineConfig({
  plugins: client.plugins,
  test: {
    include: ['e2e/**/*.journey.ts'],
    // Each step has its own limit; these end what hangs between two steps.
    testTimeout: 15 * stepLimit(),
    hookTimeout: 5 * stepLimit(),
    expect: { poll: { timeout: stepLimit() } },
    // Each file has a host and a browser of its own.
    maxWorkers: '100%',
  },
})
