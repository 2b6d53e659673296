import { defineConfig } from 'vitest/config'
import client from '../vite.config.ts'

export default defineConfig({
  plugins: client.plugins,
  test: {
    include: ['e2e/**/*.journey.ts'],
    testTimeout: 120_000,
    hookTimeout: 60_000,
    // Each journey has a host and a browser of its own.
    maxWorkers: 4,
  },
})
