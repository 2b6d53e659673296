import type { Plugin } from 'vite'
import { type Edition, editions } from '../editions/editions.ts'

const id = 'virtual:editions'

const pictureIn = (file: string, member: string, { height, width }: { height: number; width: number }) =>
  `{ width: ${width}, height: ${height}, load: async () => (await import('${file}')).${member} }`

const lookOf = ({ cardPicture, logo, metadata, name }: Edition) =>
  `${metadata.appId}: {
    name: ${JSON.stringify(metadata.appDisplayName)},
    icon: ${name},
    logo: ${pictureIn(`/editions/${name}/logo.ts`, 'logo', logo)},
    cardPicture: ${cardPicture ? pictureIn(`/editions/${name}/CardPicture.tsx`, 'CardPicture', cardPicture) : null},
  }`

/** What the client shows of every edition, by its number. Pictures load when they are drawn. */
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
