import { readFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import { dist, readBuiltFiles } from './builtFiles.ts'
import { firstLoad } from './firstPieces.ts'

/** Limits in KB for large libraries and data. The screens that load them already work before they arrive. */
const largeByNature: Readonly<Record<string, number>> = {
  'node_modules/@sentry/browser/build/npm/esm/prod/index.js': 150,
  'node_modules/@zxcvbn-ts/language-common/dist/index.mjs': 225,
  'src/features/support/chat/twilioChat.ts': 100,
  'react-pdf.browser': 460,
}

/**
 * The sizes of gzipped scripts in KB: of everything that the first page loads, and of each further file, largest first.
 */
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
