import Box from '@mui/material/Box'
import { useCallback, useState } from 'react'

const pageSize = 60
/** The next rows are drawn before anybody sees the end. */
const lookAheadPx = 1200

/**
 * Draws a long list as far as it is scrolled. `end` stands last inside the list's box, which is positioned.
 */
export function useGrowingList<Item>(items: readonly Item[]) {
  const [size, setSize] = useState(pageSize)
  const hasMore = items.length > size
  const watchEnd = useCallback((element: HTMLElement | null) => {
    if (!element) return
    const observer = new IntersectionObserver(([entry]) => {
      if (entry?.isIntersecting) setSize((before) => before + pageSize)
    })
    observer.observe(element)
    return () => observer.disconnect()
  }, [])
  const end = hasMore && (
    <Box
      key={size}
      ref={watchEnd}
      sx={{ position: 'absolute', bottom: 0, width: '1px', height: lookAheadPx, visibility: 'hidden' }}
    />
  )
  return { shown: hasMore ? items.slice(0, size) : items, end }
}
