import { readFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import { dist, readBuiltFiles } from './builtFiles.ts'
import { firstLoad } from './firstPieces.ts'

/** Kilobytes of gzipped script. */
const firstGate = 300
const furtherGate = 60

/** Libraries and data that are large by nature; the screen that asks for them works already. */
const largeByNature: Readonly<Record<string, number>> = {
  'node_modules/@sentry/browser/build/npm/esm/prod/index.js': 150,
  'node_modules/@zxcvbn-ts/language-common/dist/index.mjs': 225,
}

const { all, filesOf } = readBuiltFiles()
const kilobytes = (files: Iterable<string>) => {
  let bytes = 0
  for (const file of files) bytes += gzipSync(readFileSync(new URL(file, dist))).length
  return Math.round(bytes / 1024)
}

const first = filesOf(firstLoad)
const further = all
  .filter(({ file }) => file.endsWith('.js') && !first.has(file))
  .map(({ file, source }) => ({
    name: source,
    size: kilobytes([file]),
    gate: largeByNature[source] ?? furtherGate,
  }))
  .sort((a, b) => b.size - a.size)
const rows = [{ name: 'sign-in page, first load', size: kilobytes(first), gate: firstGate }, ...further]

for (const { gate, name, size } of rows.filter(({ gate, size }, index) => index < 10 || size > gate)) {
  console.info(`${String(size).padStart(5)} KB of ${gate}  ${name}`)
}
console.info(`${rows.length - 1} further pieces, each loaded on use`)
process.exitCode = rows.some(({ gate, size }) => size > gate) ? 1 : 0
