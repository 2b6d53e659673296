import { readFileSync } from 'node:fs'

interface Chunk {
  readonly file: string
  /** The keys of the chunks that are loaded together with this one. */
  readonly imports?: readonly string[]
}

export const dist = new URL('../dist/', import.meta.url)

/** Reads from the build's manifest which files it has written. */
export const readBuiltFiles = () => {
  const chunks: Readonly<Record<string, Chunk>> = JSON.parse(
    readFileSync(new URL('.vite/manifest.json', dist), 'utf8'),
  )

  /** The files of these sources, and all files that are loaded together with them. */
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
    // A file that others share has no source. Its key is a name such as "_react-pdf.browser-CC7g5cKr.js".
    source: source.replace(/^_(.+)-[\w-]{8}\.js$/, '$1'),
  }))
  return { all, filesOf }
}
