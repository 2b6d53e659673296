/**
 * The issuer's partner takes photos of documents on a page of its own, and the check ends on one of ours. Both are other
 * names of this host, so that browsers keep them apart from the wallet as they would real ones.
 */
const originOf = (name: string, hostUrl: string) => {
  const url = new URL(hostUrl)
  url.hostname = `${name}.localhost`
  return url.origin
}

/** Where the check ends. */
export const identityOriginAt = (hostUrl: string) => originOf('identity', hostUrl)

export const photoPageAt = (hostUrl: string, ticket: string) =>
  `${originOf('photos', hostUrl)}/identity/${ticket}`
