import type { Route } from './Route'

type ParamsIn<Rest extends string> = Rest extends `${string}/:${infer Tail}`
  ? Tail extends `${infer Name}/${infer More}`
    ? Param<Name> & ParamsIn<`/${More}`>
    : Param<Tail>
  : unknown

type Param<Name extends string> = Name extends `${infer Optional}?`
  ? { readonly [Key in Optional]?: string | number }
  : { readonly [Key in Name]: string | number }

/** What fills the parameters of a route. */
export type ParamsOf<Filled extends Route> = ParamsIn<Filled>

type ParamName<One = Route> = One extends Route ? keyof ParamsOf<One> : never

/** The parameters of the address that is open. */
export type RouteParams = { readonly [Name in ParamName]?: string }

declare const filled: unique symbol

/** A route without parameters, or one that `expressRouteReverse` has filled: a slip of the pen does not compile. */
export type Path = Unfilled<Route> | (string & { readonly [filled]: true })

type Unfilled<One extends Route> = One extends `${infer Start}/:${infer Rest}`
  ? Rest extends `${string}/${string}`
    ? never
    : Rest extends `${string}?`
      ? Start
      : never
  : One

/** Only a path of this client: never another site, nor a script. Browsers read "/\t/site" as "//site". */
export const isOwnPath = (path: string): path is Path => /^\/(?![/\\])[^\t\n\r]*$/.test(path)

/** The same page with the query that tells where to go on afterwards. */
export const withSearch = (path: Path, search: string) => (search ? `${path}?${search}` : path) as Path

/** A named place on that page. */
export const withHash = (path: Path, place: string) => `${path}#${place}` as Path
