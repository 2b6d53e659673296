import { readFileSync } from 'node:fs'

interface Chunk {
  readonly file: string
  /** The keys of what loads together with it. */
  readonly imports?: readonly string[]
}

export const dist = new URL('../dist/', import.meta.url)

/** The files that the build wrote, from its own list. */
export const readBuiltFiles = () => {
  const chunks: Readonly<Record<string, Chunk>> = JSON.parse(
    readFileSync(new URL('.vite/manifest.json', dist), 'utf8'),
  )

  /** All files that load at once with the given sources. */
  const filesOf = (sources: readonly string[], found = new Set<string>()): Set<string> => {
    for (const source of sources) {
      const chunk = chunks[source]
      if (!chunk) throw new Error(`The build has no ${source}.`)
      if (found.has(chunk.file)) continue
      found.add(chunk.file)
      filesOf(chunk.imports ?? [], found)
    }
    return found
  }

  const all = Object.entries(chunks).map(([source, { file }]) => ({
    file,
    // What several pieces share has no source of its own, but a name such as "_react-pdf.browser-CC7g5cKr.js".
    source: source.replace(/^_(.+)-[\w-]{8}\.js$/, '$1'),
  }))
  return { all, filesOf }
}
