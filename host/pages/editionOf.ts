import { type Edition, editions } from '../../editions/editions.ts'

const [firstEdition] = editions
if (!firstEdition) throw new Error('There is no edition to serve.')

/** The edition of a Host header; an unknown name, such as a bare address, gets the first. */
export const editionOf = (hostHeader = ''): Edition =>
  editions.find(({ hostName }) => hostName === hostHeader.replace(/:\d+$/, '')) ?? firstEdition
