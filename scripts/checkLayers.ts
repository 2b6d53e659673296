import { existsSync, readFileSync } from 'node:fs'
import { dirname, join, normalize } from 'node:path'
import { sourceFiles } from './sourceFiles.ts'

/** Lowest first. A file imports from its own layer and from those below it. */
const layers = [
  /^(contract|editions)\//,
  /^src\/core\//,
  /^src\/locale\//,
  /^src\/ui\//,
  /^src\/features\//,
  /^src\/app\//,
]

/**
 * What the host may import from the client. Its PDF documents have the client's look, texts and sums, and its mails
 * write amounts as the client does.
 */
const exceptions = [
  { from: /^host\/documents\//, to: /^src\/(locale|ui\/pdf|features\/accounts)\// },
  { from: /^host\/outbox\//, to: /^src\/locale\// },
]

const layerOf = (file: string) => layers.findIndex((layer) => layer.test(file))
const isHost = (file: string) => /^(host|e2e|scripts)\//.test(file)

/**
 * The files that a file imports. Imports of types can't cause a cycle, because they don't exist in the running client.
 */
const importsOf = (file: string) => {
  const source = readFileSync(file, 'utf8').replace(/\/\*[\s\S]*?\*\/|\/\/.*$/gm, '')
  return [
    ...source.matchAll(
      /(import|export)\s+(type\s)?[^'"]*?from\s*['"](\.[^'"]+)['"]|import\(\s*['"](\.[^'"]+)['"]/g,
    ),
  ]
    .map(([, , isType, path = '', lazyPath]) => ({
      file: resolved(normalize(join(dirname(file), lazyPath ?? path))),
      isType: Boolean(isType),
      isLazy: lazyPath !== undefined,
    }))
    .filter((found): found is typeof found & { file: string } => found.file !== undefined)
}

const resolved = (path: string) =>
  ['', '.ts', '.tsx'].map((ending) => path + ending).find((file) => /\.tsx?$/.test(file) && existsSync(file))

const files = ['contract', 'editions', 'src', 'host']
  .flatMap(sourceFiles)
  .filter((file) => !/\.test\.tsx?$/.test(file))
const imports = new Map(files.map((file) => [file, importsOf(file)]))
const mistakes: string[] = []

for (const [file, found] of imports) {
  for (const { file: target } of found) {
    const isAllowed = exceptions.some(({ from, to }) => from.test(file) && to.test(target))
    const isAbove = !isHost(file) && layerOf(target) > layerOf(file)
    const crosses = isHost(file) !== isHost(target) && (/^src\//.test(file) || /^src\//.test(target))
    if ((isAbove || crosses) && !isAllowed) mistakes.push(`${file} must not import ${target}`)
  }
  if (!isHost(file) && layerOf(file) < 0) mistakes.push(`${file} belongs to no layer`)
}

const done = new Set<string>()
/** Looks for cycles. Only imports that run when a module is loaded can cause one. */
const follow = (file: string, path: readonly string[]) => {
  const start = path.indexOf(file)
  if (start >= 0) mistakes.push(`Cycle: ${[...path.slice(start), file].join(' -> ')}`)
  if (start >= 0 || done.has(file)) return
  for (const { file: target, isLazy, isType } of imports.get(file) ?? []) {
    if (!isLazy && !isType) follow(target, [...path, file])
  }
  done.add(file)
}
for (const file of files) follow(file, [])

for (const mistake of mistakes) console.error(mistake)
console.info(`${files.length} files, ${mistakes.length} mistakes in their layers`)
process.exitCode = mistakes.length > 0 ? 1 : 0
