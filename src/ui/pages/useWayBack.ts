import { useEffect, useEffectEvent } from 'react'

type GoBack = () => void

/**
 * The functions that go back from what is on the screen. The last one is on top. That of a flow's step is always first.
 */
const waysBack: GoBack[] = []

/** What the phone's Back button does now. If undefined, it goes back in the history. */
export const topmostWayBack = () => waysBack.at(-1)

/** Sets what the phone's Back button does while a dialog, menu, list or step is shown. */
export const useWayBack = (isShown: boolean, goBack: GoBack, kind: 'step' | 'above' = 'above') => {
  const run = useEffectEvent(goBack)
  useEffect(() => {
    if (!isShown) return
    const way = () => run()
    if (kind === 'step') waysBack.unshift(way)
    else waysBack.push(way)
    return () => void waysBack.splice(waysBack.indexOf(way), 1)
  }, [isShown, kind])
}
