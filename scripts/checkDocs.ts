import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs'
import { dirname, join } from 'node:path'

const ignored = ['.git', ...readFileSync('.gitignore', 'utf8').trim().split('\n')]
// Doesn't ask Git for its files, because a downloaded archive has no repository.
const files = readdirSync('.', { recursive: true, encoding: 'utf8' }).filter(
  (file) => !ignored.some((path) => `${file}/`.startsWith(`${path}/`)) && statSync(file).isFile(),
)
const docs = files.filter((file) => /^(README|host\/README|docs\/.*)\.md$/.test(file))
const source = files
  .filter((file) => !docs.includes(file) && !/^package-lock|\.(jpeg|log|mp3|png)$/.test(file))
  .flatMap((file) => [file, readFileSync(file, 'utf8')])
  .join('\n')
/** All names in the source. "send-money" also adds the names "send" and "money". */
const names = new Set([...(source.match(/[\w-]+/g) ?? []), ...(source.match(/\w+/g) ?? [])])
const { scripts } = JSON.parse(readFileSync('package.json', 'utf8')) as { scripts: Record<string, string> }

/** Whether a file or folder has a path that ends like this. NAME and LOCALE stand for any name. */
const isPath = (path: string) => {
  const pattern = path.replaceAll('.', '\\.').replace(/NAME|LOCALE/g, '[^/]+')
  const expression = new RegExp(`(^|/)${pattern}${path.endsWith('/') ? '' : '$'}`)
  return files.some((file) => expression.test(file))
}

/** The anchors that GitHub gives to a document's headings. */
const anchorsOf = (doc: string) =>
  [...readFileSync(doc, 'utf8').matchAll(/^#+ (.*)$/gm)].map(([, heading = '']) =>
    heading
      .toLowerCase()
      .replace(/[^\w\s-]/g, '')
      .replaceAll(' ', '-'),
  )

const isLink = (doc: string, link: string) => {
  const [path, anchor] = link.split('#')
  const target = path ? join(dirname(doc), path) : doc
  return existsSync(target) && (!anchor || anchorsOf(target).includes(anchor))
}

/** Returns the paths and names in a text between backticks that don't exist. */
const unknownIn = (code: string) => {
  if (code.includes('://')) return []
  if (/^[\w-][^ ]*(\/|\.(css|graphql|html|js|json|md|svg|tsx?))$/.test(code))
    return isPath(code) ? [] : [code]
  const [, address = ''] = /^(?:[A-Z]+ )?(\/[^ ?]*)/.exec(code) ?? []
  return [
    ...(source.includes(address) ? [] : [address]),
    ...(code.match(/\b[A-Za-z_][\w-]*/g) ?? []).filter((name) => !names.has(name)),
  ]
}

const mistakes = docs.flatMap((doc) => {
  const text = readFileSync(doc, 'utf8')
  const withoutBlocks = text.replace(/^ *```[\s\S]*?^ *```/gm, '')
  const codes = [...withoutBlocks.matchAll(/`([^`]+)`/g)].map(([, code = '']) => code)
  const links = [...withoutBlocks.replace(/`[^`]+`/g, '').matchAll(/(?:\]\(|src=")([^)"]+)/g)]
    .map(([, link = '']) => link)
    .filter((link) => !link.includes('://'))
  const paths = text.match(/(?<![\w/])(contract|e2e|editions|host|scripts|src)\/[\w./-]+\.\w+/g) ?? []
  const commands = text.match(/npm run [\w-]+/g) ?? []
  const unknown = [
    ...codes.flatMap(unknownIn),
    ...links.filter((link) => !isLink(doc, link)),
    ...paths.filter((path) => !isPath(path)),
    ...commands.filter((command) => !scripts[command.slice('npm run '.length)]),
  ]
  return [...new Set(unknown)].map((name) => `${doc} names "${name}", which doesn't exist`)
})

for (const mistake of mistakes) console.error(mistake)
console.info(`${docs.length} documents, ${mistakes.length} mistakes`)
process.exitCode = mistakes.length > 0 ? 1 : 0
