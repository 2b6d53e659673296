import { languages } from '../contract/languages.ts'
import { documentIdOf, readDocuments } from '../contract/readDocuments.ts'
import { readBuiltFiles } from './builtFiles.ts'
import { usersPage, visitorsPage } from './codeSplitting.ts'

/** The build's key for the client's own script. */
const entry = 'index.html'

const textsOf = (part: 'start' | 'app', language: string) => `virtual:texts/${part}/${language}`

/** Everything that a new visitor loads. */
export const firstLoad = [entry, textsOf('start', 'en'), ...visitorsPage]

interface Pieces {
  readonly visitor: readonly string[]
  readonly user: readonly string[]
  /** By language: the texts of the first page, then all others. */
  readonly texts: Readonly<Record<string, readonly string[]>>
  /** The id by which the API host knows the query for the user's record. */
  readonly userQuery: string
}

/** Runs in the page before the client's script has loaded. */
const askFor = ({ texts, user, userQuery, visitor }: Pieces, load: (file: string) => Promise<unknown>) => {
  const { accountID, userID } = DATA.page
  if (userID) {
    const extensions = { persistedQuery: { version: 1, sha256Hash: userQuery } }
    const [variables, id] = [{ accountID, userID }, extensions].map((value) =>
      encodeURIComponent(JSON.stringify(value)),
    )
    const address = `${location.origin}/graphql?operationName=UserQuery&variables=${variables}&extensions=${id}`
    const answer = fetch(address, { headers: { 'content-type': 'application/json' } })
    answer.catch(() => {})
    DATA.asked = { address, answer }
  }
  const { language } = navigator
  const [start = '', app = ''] = texts[language] ?? texts[language.slice(0, 2)] ?? texts.en ?? []
  // Preload links are no option: if one fails, Safari never requests the file again.
  for (const file of userID ? [start, ...user, app] : [start, ...visitor]) load(`/${file}`).catch(() => {})
}

/**
 * A script that requests the first page's files and the user's record while the client's own script is still loading.
 * Without it, the client would request them only when it runs.
 */
export const firstPiecesScript = () => {
  const { filesOf } = readBuiltFiles()
  const [own = ''] = filesOf([entry])
  const further = (sources: readonly string[]) => [...filesOf(sources)].filter((file) => file !== own)
  const userQuery = readDocuments().get('UserQuery')
  if (!userQuery) throw new Error('The GraphQL documents have no UserQuery.')
  const pieces: Pieces = {
    visitor: further(visitorsPage),
    user: further([...usersPage, 'node_modules/intl-messageformat/index.js']),
    texts: Object.fromEntries(
      languages.map((language) => [
        language,
        [textsOf('start', language), textsOf('app', language)].flatMap((source) => further([source])),
      ]),
    ),
    userQuery: documentIdOf(userQuery),
  }
  return `<script>(${askFor})(${JSON.stringify(pieces)},file=>import(file))</script>`
}
