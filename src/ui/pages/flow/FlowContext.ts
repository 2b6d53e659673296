import { createContext, useContext } from 'react'

/** `leave` ends the flow: its page slides away, and the dashboard opens. */
export const FlowContext = createContext<{ readonly leave: () => void }>({ leave: () => {} })

export const useLeaveFlow = () => useContext(FlowContext).leave
