import { existsSync, readFileSync } from 'node:fs'
import type { Plugin } from 'vite'
import { type Edition, editions } from '../editions/editions.ts'

const id = 'virtual:editions'

const pictureIn = (file: string, member: string, { height, width }: { height: number; width: number }) =>
  `{ width: ${width}, height: ${height}, load: async () => (await import('${file}')).${member} }`

/** Null if the edition's folder has no picture of a card. */
const cardPictureOf = (name: string) => {
  const file = `/editions/${name}/CardPicture.tsx`
  const source = new URL(`..${file}`, import.meta.url)
  if (!existsSync(source)) return null
  const [, width, height] = /viewBox="\S+ \S+ (\S+) (\S+)"/.exec(readFileSync(source, 'utf8')) ?? []
  if (!width || !height) throw new Error(`${file} has no viewBox with its size.`)
  return pictureIn(file, 'CardPicture', { width: Number(width), height: Number(height) })
}

const lookOf = ({ logo, metadata, name }: Edition) =>
  `${metadata.appId}: {
    name: ${JSON.stringify(metadata.appDisplayName)},
    icon: ${name},
    logo: ${pictureIn(`/editions/${name}/logo.ts`, 'logo', logo)},
    cardPicture: ${cardPictureOf(name)},
  }`

/**
 * Provides the name and the pictures of every edition, by its `appId`. Logos and cards are loaded when they are first
 * shown.
 */
export const editionLooks = (): Plugin => ({
  name: 'edition-looks',
  resolveId: (source) => (source === id ? `\0${id}` : null),
  load: (source) =>
    source === `\0${id}`
      ? {
          code: `${editions.map(({ name }) => `import ${name} from '/editions/${name}/icon.svg?no-inline'`).join('\n')}
            export default { ${editions.map(lookOf).join(',\n')} }`,
          moduleType: 'js',
        }
      : null,
})
