import { createContext, useContext } from 'react'
import type { RouteParams } from './PageDefinition'

export const RouteParamsContext = createContext<RouteParams>({})

/** The decoded parameters of the current page's route. */
export const useRouteParams = () => useContext(RouteParamsContext)
