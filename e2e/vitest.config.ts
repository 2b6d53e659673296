import { defineConfig } from 'vitest/config'

export default defineConfig({
  test: {
    include: ['e2e/**/*.journey.ts'],
    testTimeout: 60_000,
    hookTimeout: 60_000,
    // Each journey has a host and a browser of its own.
    maxWorkers: 4,
  },
})
