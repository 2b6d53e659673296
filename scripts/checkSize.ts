import { readFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'

/** Kilobytes of gzipped script. */
const gates = { 'sign-in page, first load': 300, 'further route': 60 }

interface Chunk {
  readonly file: string
  readonly imports?: readonly string[]
}

const dist = new URL('../dist/', import.meta.url)
const manifest: Readonly<Record<string, Chunk>> = JSON.parse(
  readFileSync(new URL('.vite/manifest.json', dist), 'utf8'),
)

/** The files that load at once with a chunk. */
const filesOf = (key: string, found = new Set<string>()): Set<string> => {
  const chunk = manifest[key]
  if (!chunk || found.has(chunk.file)) return found
  found.add(chunk.file)
  for (const imported of chunk.imports ?? []) filesOf(imported, found)
  return found
}

const kilobytes = (files: Iterable<string>) => {
  let bytes = 0
  for (const file of files) bytes += gzipSync(readFileSync(new URL(file, dist))).length
  return Math.round(bytes / 1024)
}

const keyOf = (pattern: RegExp) => {
  const key = Object.keys(manifest).find((name) => pattern.test(name))
  if (!key) throw new Error(`The build has no ${pattern}.`)
  return key
}

const firstLoad = new Set(
  [/^index\.html$/, /texts\/start\/en$/, /PageUserSignInMain/].flatMap((pattern) => [
    ...filesOf(keyOf(pattern)),
  ]),
)
const rows = [
  { name: 'sign-in page, first load', size: kilobytes(firstLoad), gate: gates['sign-in page, first load'] },
]

// Libraries that several routes share load on use and have chunks of their own.
for (const key of Object.keys(manifest).filter((name) => /(Page\w*Main|FlowPage)\.tsx$/.test(name))) {
  const own = manifest[key]?.file
  if (own && !firstLoad.has(own))
    rows.push({ name: key, size: kilobytes([own]), gate: gates['further route'] })
}

for (const { gate, name, size } of rows) console.info(`${String(size).padStart(5)} KB of ${gate}  ${name}`)
process.exitCode = rows.some(({ gate, size }) => size > gate) ? 1 : 0
