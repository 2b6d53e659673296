import { createContext, useContext } from 'react'
import type { RouteParams } from './Path'

export const RouteParamsContext = createContext<RouteParams>({})

/** The parameters in the current page's URL, decoded. */
export const useRouteParams = () => useContext(RouteParamsContext)
