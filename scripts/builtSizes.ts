import { readFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import { dist, readBuiltFiles } from './builtFiles.ts'
import { firstLoad } from './firstPieces.ts'

/** Libraries and data that are large by nature; the screen that asks for them works already. In kilobytes. */
const largeByNature: Readonly<Record<string, number>> = {
  'node_modules/@sentry/browser/build/npm/esm/prod/index.js': 150,
  'node_modules/@zxcvbn-ts/language-common/dist/index.mjs': 225,
  'src/features/support/chat/twilioChat.ts': 100,
  'react-pdf.browser': 460,
}

/** Kilobytes of gzipped script: what the first page loads, and every piece that comes later, the largest first. */
export const builtSizes = () => {
  const { all, filesOf } = readBuiltFiles()
  const kilobytes = (files: Iterable<string>) => {
    let bytes = 0
    for (const file of files) bytes += gzipSync(readFileSync(new URL(file, dist))).length
    return Math.round(bytes / 1024)
  }
  const first = filesOf(firstLoad)
  const further = all
    .filter(({ file }) => file.endsWith('.js') && !first.has(file))
    .map(({ file, source }) => ({ size: kilobytes([file]), source, ownGate: largeByNature[source] }))
    .sort((a, b) => b.size - a.size)
  return { first: kilobytes(first), further }
}
