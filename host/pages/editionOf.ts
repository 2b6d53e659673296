import { type Edition, editions } from '../../editions/editions.ts'

const [firstEdition] = editions
if (!firstEdition) throw new Error('There is no edition to serve.')

/** The edition of a Host header; an unknown name, such as a bare address, gets the first. */
export const editionOf = (hostHeader = ''): Edition =>
  editions.find(({ hostName }) => hostName === hostHeader.replace(/:\d+$/, '')) ?? firstEdition

/** Where links of mails lead: the edition's own name, because anybody can send a request under another. */
export const ownUrlOf = ({ hostName }: Edition, requestUrl: string) => {
  const { port, protocol } = new URL(requestUrl)
  return `${protocol}//${hostName}${port && `:${port}`}`
}
