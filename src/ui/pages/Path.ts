import type { Route } from './Route'

type ParamsIn<Rest extends string> = Rest extends `${string}/:${infer Tail}`
  ? Tail extends `${infer Name}/${infer More}`
    ? Param<Name> & ParamsIn<`/${More}`>
    : Param<Tail>
  : unknown

type Param<Name extends string> = Name extends `${infer Optional}?`
  ? { readonly [Key in Optional]?: string | number }
  : { readonly [Key in Name]: string | number }

/** The values for the parameters of a route. */
export type ParamsOf<Filled extends Route> = ParamsIn<Filled>

type ParamName<One = Route> = One extends Route ? keyof ParamsOf<One> : never

/** The parameters in the current URL. */
export type RouteParams = { readonly [Name in ParamName]?: string }

declare const filled: unique symbol

/** A route without parameters, or one that `expressRouteReverse` has filled. A typo doesn't compile. */
export type Path = Unfilled<Route> | (string & { readonly [filled]: true })

type Unfilled<One extends Route> = One extends `${infer Start}/:${infer Rest}`
  ? Rest extends `${string}/${string}`
    ? never
    : Rest extends `${string}?`
      ? Start
      : never
  : One

/** Accepts only a path of this client, and no other website or script. Browsers read "/\t/site" as "//site". */
export const isOwnPath = (path: string): path is Path => /^\/(?![/\\])[^\t\n\r]*$/.test(path)

/** Adds a query, which says where to go on afterwards. */
export const withSearch = (path: Path, search: string) => (search ? `${path}?${search}` : path) as Path

/** Adds the id of a place on the page. */
export const withHash = (path: Path, place: string) => `${path}#${place}` as Path
