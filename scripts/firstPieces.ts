import { languages } from '../contract/languages.ts'
import { readBuiltFiles } from './builtFiles.ts'

/** The client itself, and the first page of a visitor and of a signed-in user. */
const entry = 'index.html'
const visitorsPage = ['src/auth/signIn/PageUserSignInMain.tsx']
const usersPage = [
  'src/accounts/dashboard/PageDashboardMain.tsx',
  'src/app/chrome/BottomNavigationBar.tsx',
  'node_modules/intl-messageformat/index.js',
]

const textsOf = (part: 'start' | 'app', language: string) => `virtual:texts/${part}/${language}`

/** All that someone loads who comes for the first time. */
export const firstLoad = [entry, textsOf('start', 'en'), ...visitorsPage]

interface Pieces {
  readonly visitor: readonly string[]
  readonly user: readonly string[]
  /** By language: the texts of the first page, then all others. */
  readonly texts: Readonly<Record<string, readonly string[]>>
}

/** Runs in the page, before the client's script is there. */
const askFor = ({ texts, user, visitor }: Pieces) => {
  const isSignedIn = DATA.page.userID !== 0
  const { language } = navigator
  const [start = '', app = ''] = texts[language] ?? texts[language.slice(0, 2)] ?? texts.en ?? []
  for (const file of isSignedIn ? [start, ...user, app] : [start, ...visitor])
    import(`/${file}`).catch(() => {})
}

/**
 * The script that asks for the first page's files at once with the client's own, which would otherwise name them only
 * when it has arrived.
 */
export const firstPiecesScript = () => {
  const { filesOf } = readBuiltFiles()
  const own = filesOf([entry])
  const further = (sources: readonly string[]) => [...filesOf(sources)].filter((file) => !own.has(file))
  const pieces: Pieces = {
    visitor: further(visitorsPage),
    user: further(usersPage),
    texts: Object.fromEntries(
      languages.map((language) => [
        language,
        [textsOf('start', language), textsOf('app', language)].flatMap((source) => further([source])),
      ]),
    ),
  }
  return `<script>(${askFor})(${JSON.stringify(pieces)})</script>`
}
