import { createContext, useContext } from 'react'

/** Ends the flow around a step: it slides away and leads to the dashboard. */
export const FlowContext = createContext<{ readonly leave: () => void }>({ leave: () => {} })

export const useLeaveFlow = () => useContext(FlowContext).leave
