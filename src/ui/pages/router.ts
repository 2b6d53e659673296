import type { ComponentProps, FunctionComponent } from 'react'
import { Link as AnyLink, Redirect as AnyRedirect, useLocation as useAnyLocation } from 'wouter'
import type { Path } from './Path'

export interface RouteTarget {
  readonly to: Path
  /** Leaves no entry for the current page in the history. */
  readonly replace?: boolean
}

/** The history state of a page to which a link from outside the client has led. */
export const fromOutside = 'fromOutside'

type Navigate = (to: Path, options?: { readonly replace?: boolean; readonly state?: unknown }) => void

// The router's own, for addresses of this client only.
export const Link: FunctionComponent<RouteTarget & Omit<ComponentProps<'a'>, 'href'>> = AnyLink
export const Redirect: (props: RouteTarget) => null = AnyRedirect
export const useLocation: () => [path: string, navigate: Navigate] = useAnyLocation
