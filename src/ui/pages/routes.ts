import type { ParamsOf, Path, RouteParams } from './Path'
import type { Route } from './Route'

/**
 * Turns "/chat/channel/:name/:party?" into a function that returns a path's parameters, or null if the path is
 * different.
 */
const matcherOf = (route: string) => {
  const names: string[] = []
  const pattern = route.replace(/\/:(\w+)(\?)?/g, (_, name: string, isOptional?: string) => {
    names.push(name)
    return isOptional ? '(?:/([^/]+))?' : '/([^/]+)'
  })
  const expression = new RegExp(`^${pattern}/?$`, 'i')
  return (path: string): RouteParams | null => {
    const values = expression.exec(path)?.slice(1)
    return values ? Object.fromEntries(names.map((name, index) => [name, decodedParam(values[index])])) : null
  }
}

/** Decodes a parameter once. If it is damaged, returns it unchanged. */
const decodedParam = (value: string | undefined) => {
  try {
    return value && decodeURIComponent(value)
  } catch {
    return value
  }
}

/** Sorts fixed paths before parameters, and "/help/contact-us" before "/help". */
const compareRoutes = (a: string, b: string) => {
  if (a.startsWith(b)) return -1
  if (b.startsWith(a)) return 1
  return a.replaceAll(':', '~') < b.replaceAll(':', '~') ? -1 : 1
}

/** Returns a function that finds the entry for a path. If two entries have the same route, the client doesn't start. */
export const makeRouteTable = <Entry>(routes: readonly (readonly [route: string, entry: Entry])[]) => {
  const known = new Set<string>()
  for (const [route] of routes) {
    if (known.has(route)) throw new Error(`Page route collision! '${route}'`)
    known.add(route)
  }
  const table = routes
    .toSorted(([a], [b]) => compareRoutes(a, b))
    .map(([route, entry]) => ({ entry, match: matcherOf(route) }))

  return (path: string): { entry: Entry; params: RouteParams } | null => {
    for (const { entry, match } of table) {
      const params = match(path)
      if (params) return { entry, params }
    }
    return null
  }
}

/** Fills in the parameters of a route: "/wallet/banks/:bankID" with `bankID` 5 becomes "/wallet/banks/5". */
export const expressRouteReverse = <Filled extends Route>(route: Filled, params: ParamsOf<Filled>) =>
  route.replace(/\/:(\w+)(\?)?/g, (segment, name: string, isOptional?: string) => {
    const value = (params as Readonly<Record<string, string | number | undefined>>)[name]
    if (value !== undefined && value !== '') return `/${encodeURIComponent(value)}`
    return isOptional ? '' : segment
  }) as Path
