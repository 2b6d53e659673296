import type { ComponentType } from 'react'
import type { MessageId } from '../../../contract/MessageId'
import type { AccountTransaction, User } from '../../../contract/records'
import type { Path, RouteParams } from './Path'
import type { Route } from './Route'

/**
 * What a page's module exports. These modules are loaded for all pages at the start, so keep them small: the screen is
 * loaded when the user opens the page.
 */
export interface PageDefinition {
  /** Missing only for the not-found page. */
  readonly route?: Route
  /** Parameters with which tests can open the page. The ids of the user's own records aren't needed here. */
  readonly example?: RouteParams
  /** Null if neither the app bar nor the window shows a title. */
  readonly title: MessageId | null | PageTitle
  /** All steps of a flow must have the same function here. They then share one mounted screen. */
  readonly importMain?: ImportMain
  readonly redirects?: readonly PageRedirect[]
  /** Replaces the whole app bar. If null, there is none. */
  readonly AppBar?: ComponentType | null
  /** Replaces the title in the app bar. If null, there is none. */
  readonly AppBarTitle?: ComponentType | null
  readonly AppBarIconElementLeft?: ComponentType
  readonly AppBarIconElementRight?: ComponentType
  /** Shown below the title, such as the page's tabs. */
  readonly AppBarContent?: ComponentType
  /** A main page, in the edition's full colour. Its screen uses a `PlaceFrame`. */
  readonly isPlace?: boolean
  /** For a page that needs only the texts of the first load, so that it is shown sooner. */
  readonly textsNeeded?: 'start'
}

/** Returns the title. `transaction` is the one in the route, or null if it isn't in the cache. */
export type PageTitle = (user: User, params: RouteParams, transaction: AccountTransaction | null) => MessageId

export type ImportMain = () => Promise<{ default: ComponentType }>

export interface PageRedirect {
  readonly from: Route
  readonly to: Path | ((options: RedirectOptions) => Path)
}

export interface RedirectOptions {
  /** The parameters of `from`. */
  readonly params: RouteParams
  /** The query of the URL, without the question mark. */
  readonly search: string
  readonly user: User
  /** The user's country. For a visitor, the country where they seem to be. */
  readonly countryCode: string
  readonly hasSkippedSplash: boolean
}
