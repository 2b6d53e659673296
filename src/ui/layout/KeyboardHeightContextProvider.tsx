import { createContext, type ReactNode, useEffect, useState } from 'react'
import { shell } from '../../core/services/shell'

/** How much of the screen the phone's keyboard covers, in px. 0 while it is hidden, and always 0 in browsers. */
export const KeyboardHeightContext = createContext(0)

/** Ends the page above the phone's keyboard, and scrolls to the field that has the focus. */
export function KeyboardHeightContextProvider({ children }: { readonly children: ReactNode }) {
  const [height, setHeight] = useState(0)
  useEffect(() => shell?.keyboard.onHeight(setHeight), [])
  useEffect(() => {
    document.documentElement.style.setProperty('--keyboard-height', `${height}px`)
    if (height > 0) document.activeElement?.scrollIntoView({ block: 'nearest' })
  }, [height])
  return <KeyboardHeightContext value={height}>{children}</KeyboardHeightContext>
}
