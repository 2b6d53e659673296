import { type Edition, editions } from '../../editions/editions.ts'

const [firstEdition] = editions
if (!firstEdition) throw new Error('There is no edition to serve.')

/** The edition that a Host header names. Unknown names, such as an IP address, get the first edition. */
export const editionOf = (hostHeader = ''): Edition =>
  editions.find(({ hostName }) => hostName === hostHeader.replace(/:\d+$/, '')) ?? firstEdition

/**
 * The start of the links in e-mails. It has the edition's own name, because anybody can send a request with another
 * Host header.
 */
export const ownUrlOf = ({ hostName }: Edition, requestUrl: string) => {
  const { port, protocol } = new URL(requestUrl)
  return `${protocol}//${hostName}${port && `:${port}`}`
}
