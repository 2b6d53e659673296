import type { ComponentType } from 'react'
import type { MessageId } from '../../../contract/MessageId'
import type { AccountTransaction, User } from '../../../contract/records'
import type { Path, RouteParams } from './Path'
import type { Route } from './Route'

/**
 * What a page's module exports. It is read at start-up for every page, so it stays light: the screen loads when someone
 * goes there.
 */
export interface PageDefinition {
  /** Only the not-found page has none. */
  readonly route?: Route
  /** Parameters with which the page can be tried. The ids of a user's own records need none. */
  readonly example?: RouteParams
  /** A message id; null where neither the app bar nor the window gets a title. */
  readonly title: MessageId | null | PageTitle
  /** The steps of one flow share the very same import and thereby one mounted screen. */
  readonly importMain?: ImportMain
  readonly redirects?: readonly PageRedirect[]
  /** Replaces the whole app bar; null shows none. */
  readonly AppBar?: ComponentType | null
  /** Replaces the title inside the app bar; null shows none. */
  readonly AppBarTitle?: ComponentType | null
  readonly AppBarIconElementLeft?: ComponentType
  readonly AppBarIconElementRight?: ComponentType
  /** Stands below the title, as the page's tabs do. */
  readonly AppBarContent?: ComponentType
  /** A main place: it carries the edition's full colour. Its screen stands in a `PlaceFrame`. */
  readonly isPlace?: boolean
  /** "start" for a page whose texts all travel with the first load, so that it shows sooner. */
  readonly textsNeeded?: 'start'
}

/** Gives a message id. `transaction` is the one that the route names, null while the client does not hold it. */
export type PageTitle = (user: User, params: RouteParams, transaction: AccountTransaction | null) => MessageId

export type ImportMain = () => Promise<{ default: ComponentType }>

export interface PageRedirect {
  readonly from: Route
  readonly to: Path | ((options: RedirectOptions) => Path)
}

export interface RedirectOptions {
  /** The parameters of `from`. */
  readonly params: RouteParams
  /** The query of the address, without its question mark. */
  readonly search: string
  readonly user: User
  /** The user's, or where the visitor seems to be. */
  readonly countryCode: string
  readonly hasSkippedSplash: boolean
}
