import { readFileSync } from 'node:fs'
import { IntlMessageFormat } from 'intl-messageformat'
import { commonAuthErrorKeys } from '../contract/commonAuthErrorKeys.ts'
import { CARD_EVENT, TRANS_TYPE } from '../contract/enumerations.ts'
import { languages } from '../contract/languages.ts'
import { westernUnionOptions } from '../contract/westernUnionOptions.ts'
import { editions } from '../editions/editions.ts'
import { relationshipId, transactionReasonId } from '../src/features/partners/optionIds.ts'
import { isPlainText } from '../src/locale/messages/plainText.ts'
import { catalogueFiles, readCatalogue } from './messageTexts.ts'
import { sourceFiles } from './sourceFiles.ts'
import { type CatalogueRow, textIn } from './textIn.ts'

const mistakes: string[] = []

const parts = ['start', 'app', 'host']
const catalogue: Readonly<Record<string, CatalogueRow>> = Object.assign({}, ...parts.map(readCatalogue))

const seen = new Map<string, string>()
for (const file of parts.flatMap(catalogueFiles)) {
  const name = file.pathname.split('/').slice(-2).join('/')
  for (const id of Object.keys(JSON.parse(readFileSync(file, 'utf8')))) {
    if (seen.has(id)) mistakes.push(`"${id}" is in ${seen.get(id)} and in ${name}`)
    seen.set(id, name)
  }
}

type Nodes = ReturnType<IntlMessageFormat['getAst']>

/** The names of all placeholders in a text, including those inside its plurals and choices. */
const valuesOf = (nodes: Nodes): string[] =>
  nodes.flatMap((node) => [
    ...('value' in node && node.type !== 0 ? [String(node.value)] : []),
    ...('options' in node ? Object.values(node.options).flatMap((option) => valuesOf(option.value)) : []),
  ])

const brandNames = (text: string) => [...text.matchAll(/\{\{(\w+)\}\}/g)].map(([, name = '']) => name)
const sorted = (names: Iterable<string>) => [...new Set(names)].sort().join(', ')

/** Mistakes that `textIn` makes when it replaces a French word with the Canadian one, such as "l'courriel". */
const wrongInCanada = /'courriel|\bcet courriel|\b(des|les|vos) texto\b|\b(de|le) égoportrait/i

for (const [id, row] of Object.entries(catalogue)) {
  const missing = (['en', 'es', 'fr', 'tl'] as const).filter((language) => typeof row[language] !== 'string')
  if (missing.length > 0) {
    mistakes.push(`"${id}" has no text in ${missing.join(', ')}`)
    continue
  }
  const isOnFirstPage = seen.get(id)?.startsWith('start/')
  const values = languages.map((language) => {
    const text = textIn(row, language)
    if (isOnFirstPage && !isPlainText(text.replace(/\{\{\w+\}\}/g, '')))
      mistakes.push(`"${id}" has a plural or a choice, which the first page can't write: move it to app/`)
    for (const { metadata } of editions) {
      const { appName, appSettings } = metadata
      for (const name of brandNames(text)) {
        if (!(name in appSettings)) mistakes.push(`"${id}" names {{${name}}}, which ${appName} lacks`)
      }
    }
    try {
      const filled = text.replace(/\{\{\w+\}\}/g, 'x')
      const options = { requiresOtherClause: false, ignoreTag: true }
      return sorted(valuesOf(new IntlMessageFormat(filled, language, undefined, options).getAst()))
    } catch (error) {
      mistakes.push(`"${id}" can't be read in ${language}: ${(error as Error).message}`)
      return ''
    }
  })
  if (new Set(values).size > 1)
    mistakes.push(`"${id}" has different placeholders in different languages: ${values.join(' | ')}`)
  for (const { metadata } of editions) {
    // The first word is enough: "Orvel" of "Orvel Pay".
    const [name = ''] = metadata.appDisplayName.split(' ')
    const isNamed = languages.some((language) => new RegExp(`\\b${name}\\b`, 'i').test(textIn(row, language)))
    if (isNamed && row.names !== name)
      mistakes.push(`"${id}" names ${name} in all editions: write {{APP_NAME}}, or add "names": "${name}"`)
  }
  if (wrongInCanada.test(textIn(row, 'fr-CA')))
    mistakes.push(`"${id}" reads wrong in Canada: write it without "l'e-mail" and the like, or add "fr-CA"`)
}

/** The client makes the ids of these texts from Western Union's own words. */
for (const id of [
  ...westernUnionOptions.relationship.map(relationshipId),
  ...westernUnionOptions.transactionReason.map(transactionReasonId),
]) {
  if (!catalogue[id]) mistakes.push(`"${id}" has no text`)
}

/** The client also makes the ids for the rows of the activity list. */
const { CARD, ...plainTypes } = TRANS_TYPE
for (const type of [...Object.keys(plainTypes), ...Object.keys(CARD_EVENT), 'DIRECT_DEPOSIT']) {
  const id = `Trans_Row_COMPLETE_${type}`
  if (!catalogue[id]) mistakes.push(`The activity list names "${id}", which has no text`)
}

/** Error keys without a text. The client handles these refusals itself, or only a faulty client gets them. */
const unread = new Set(
  'alreadyVerified appId blockedForNameAndDOBMatch body channel client_id confirmNewPassword confirmPassword confirmPin key needToOnboard notificationTypeID passwordRequired photo pin pinState publicIDs redirect_uri response_type scope statementParams userDenied'.split(
    ' ',
  ),
)
const ids = Object.keys(catalogue)
const refusals = new Set<string>(commonAuthErrorKeys)
for (const file of sourceFiles('host/calls').filter((name) => !/\.test\./.test(name))) {
  for (const [, key = ''] of readFileSync(file, 'utf8').matchAll(/\brefuse\('([^']+)'/g)) refusals.add(key)
}
for (const key of refusals) {
  const isTold = ids.some((id) => id.startsWith('global.validation.') && id.endsWith(`.${key}.any.invalid`))
  if (!isTold && !unread.has(key)) mistakes.push(`The host refuses with "${key}", which has no text`)
}

for (const mistake of mistakes) console.error(mistake)
console.info(
  `${Object.keys(catalogue).length} texts in ${languages.length} languages, ${mistakes.length} mistakes`,
)
process.exitCode = mistakes.length > 0 ? 1 : 0
