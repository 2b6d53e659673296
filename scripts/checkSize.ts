import { builtSizes } from './builtSizes.ts'

/** The limits, in KB of gzipped script. */
const firstGate = 300
const furtherGate = 60

const { first, further } = builtSizes()
const rows = [
  { gate: firstGate, name: 'sign-in page, first load', size: first },
  ...further.map(({ ownGate, size, source }) => ({ gate: ownGate ?? furtherGate, name: source, size })),
]

for (const { gate, name, size } of rows.filter(({ gate, size }, index) => index < 10 || size > gate)) {
  console.info(`${String(size).padStart(5)} KB of ${gate}  ${name}`)
}
console.info(`${further.length} further files, each loaded when it is needed`)
process.exitCode = rows.some(({ gate, size }) => size > gate) ? 1 : 0
