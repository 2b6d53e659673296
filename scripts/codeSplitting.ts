import type { Plugin, Rolldown } from 'vite'

/** What a visitor sees first, and what a signed-in user does. */
export const visitorsPage = ['src/features/auth/signIn/PageUserSignInMain.tsx']
export const usersPage = [
  'src/features/accounts/dashboard/PageDashboardMain.tsx',
  'src/app/chrome/BottomNavigationBar.tsx',
]

/** What two of these need, all flows of money do. */
const flows = [
  'src/features/money/sendMoney/SendMoneyFlowPage.tsx',
  'src/features/money/deposit/DepositFlowPage.tsx',
  'src/features/billpay/PayBillsFlowPage.tsx',
]
/** What this page needs as well, others with a form do. */
const form = 'src/features/profile/UserSettingsProfileMain.tsx'

/** These and all that they import, by whatever way. */
const withImports = (ones: Iterable<string>, importsOf: (one: string) => readonly string[] | undefined) => {
  // The set grows while it is walked.
  const found = new Set(ones)
  for (const one of found) for (const further of importsOf(one) ?? []) found.add(further)
  return found
}

/** The piece that a module of the first pages belongs to: without these, each module that other pages share is a file. */
const pieceOfFirstPages = (root: string): Rolldown.CodeSplittingNameFunction => {
  const idOf = (source: string) => `${root}/${source}`
  const visitors = visitorsPage.map(idOf)
  const users = usersPage.map(idOf)
  let needed: { readonly visitor: Set<string>; readonly user: Set<string> } | undefined
  return (id, context) => {
    if (visitors.includes(id) || users.includes(id)) return null
    const importsOf = (one: string) => context.getModuleInfo(one)?.importedIds
    needed ??= { visitor: withImports(visitors, importsOf), user: withImports(users, importsOf) }
    if (!needed.user.has(id)) return needed.visitor.has(id) ? 'visitor' : null
    return needed.visitor.has(id) ? 'controls' : 'user'
  }
}

/** In characters without comments. A shorter module is not worth a file of its own. */
const fewLines = 600
/** The compiler has already removed the comments of all other kinds. */
const comments = /\/\*\*.*?\*\/\s*/gs

/** The piece of a module that several flows of money share, and of what stands below them in every form. */
const pieceOfFlows = (root: string, name: 'forms' | 'money'): Rolldown.CodeSplittingNameFunction => {
  const own = [...flows, form].map((source) => `${root}/${source}`)
  let needs: readonly Set<string>[] | undefined
  return (id, context) => {
    if (own.includes(id)) return null
    needs ??= own.map((page) => withImports([page], (one) => context.getModuleInfo(one)?.importedIds))
    const code = context.getModuleInfo(id)?.code ?? ''
    const isSmall = code.replace(comments, '').length < fewLines
    const isShared =
      needs.slice(0, flows.length).filter((modules) => modules.has(id)).length > (isSmall ? 0 : 1)
    return isShared && (name === 'money' || needs.at(-1)?.has(id)) ? name : null
  }
}

/** Cuts the client into files that load on use. */
export const pieces = (): Plugin => ({
  name: 'pieces',
  apply: 'build',
  config: ({ root = process.cwd() }) => ({
    build: {
      rolldownOptions: {
        output: {
          codeSplitting: {
            groups: [
              // Each takes along what its modules import, unless it belongs to one before it.
              { name: 'main', tags: ['$initial'], priority: 3 },
              { name: pieceOfFirstPages(root), debugName: 'first pages', priority: 2 },
              { name: pieceOfFlows(root, 'forms'), debugName: 'forms', priority: 1 },
              { name: pieceOfFlows(root, 'money'), debugName: 'money' },
            ],
          },
        },
      },
    },
  }),
  // A page names all its files itself: else the browser would learn of them one layer after the other.
  generateBundle(_, bundle) {
    const importsOf = (file: string) => {
      const chunk = bundle[file]
      return chunk?.type === 'chunk' ? chunk.imports : undefined
    }
    for (const chunk of Object.values(bundle)) {
      if (chunk.type !== 'chunk' || !chunk.isDynamicEntry) continue
      const known = new Set([...chunk.imports, chunk.fileName])
      for (const file of withImports(known, importsOf)) {
        if (!known.has(file)) chunk.code += `import"./${file.replace('assets/', '')}";`
      }
    }
  },
})
