/**
 * In reality, the issuer's partner takes photos of documents on its own site, and the check ends on one of our sites.
 * Here both are other names of this host, so that browsers separate them from the wallet as they would separate real
 * sites.
 */
const originOf = (name: string, hostUrl: string) => {
  const url = new URL(hostUrl)
  url.hostname = `${name}.localhost`
  return url.origin
}

/** The origin of the page on which the check ends. */
export const identityOriginAt = (hostUrl: string) => originOf('identity', hostUrl)

export const photoPageAt = (hostUrl: string, ticket: string) =>
  `${originOf('photos', hostUrl)}/identity/${ticket}`
