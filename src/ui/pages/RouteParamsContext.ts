import { createContext, useContext } from 'react'
import type { RouteParams } from './Path'

export const RouteParamsContext = createContext<RouteParams>({})

/** The decoded parameters of the current page's route. */
export const useRouteParams = () => useContext(RouteParamsContext)
