import Box from '@mui/material/Box'
import { alpha } from '@mui/material/styles'
import { type ReactNode, useContext, useLayoutEffect, useRef } from 'react'
import { addToLeftPage, leftPages } from '../../core/services/leftPages'
import { KeyboardHeightContext } from './KeyboardHeightContextProvider'
import { taskWidth, wideScreen } from './theme'

interface Props {
  readonly appBar?: ReactNode
  readonly children: ReactNode
  readonly stepNext?: ReactNode
  readonly stepPrev?: ReactNode
}

/** A flow's frame: the step's title, its content, and the way back and on at the bottom. */
export function PageMainContainerWithBottomStepper({ appBar, children, stepNext, stepPrev }: Props) {
  const isKeyboardShown = useContext(KeyboardHeightContext) > 0
  const content = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const step = content.current
    const address = location.href
    if (step) step.scrollTop = leftPages.get(address)?.scrollTop ?? 0
    return () => void addToLeftPage(address, { scrollTop: step?.scrollTop ?? 0 })
  }, [])
  return (
    <Box sx={{ display: 'flex', flexDirection: 'column', height: '100%' }}>
      {appBar}
      {/* A step may hold nothing but text; the arrow keys must scroll it all the same. */}
      <Box
        ref={content}
        data-step-content
        tabIndex={0}
        sx={{
          flex: 1,
          minHeight: 0,
          overflowX: 'hidden',
          overflowY: 'auto',
          // What is wrong with a field stands below it, and comes into view with it.
          scrollPaddingBlock: '16px 3.5rem',
          // On a desk the buttons stand right below the content.
          [wideScreen]: { flex: '0 1 auto' },
        }}
      >
        {children}
      </Box>
      {(stepNext || stepPrev) && (
        <BottomToolbar isHidden={isKeyboardShown}>
          {stepPrev}
          {stepNext}
        </BottomToolbar>
      )}
    </Box>
  )
}

/** The content fades out above the buttons, of which the last is as wide as it can be. */
const BottomToolbar = ({
  children,
  isHidden,
}: {
  readonly children: ReactNode
  readonly isHidden: boolean
}) => (
  <Box
    className="bottom-toolbar"
    sx={{
      // Only hidden: the phone's Back button still does what the step's own does.
      display: isHidden ? 'none' : undefined,
      position: 'relative',
      bgcolor: 'background.default',
      pb: 'env(safe-area-inset-bottom, 0px)',
      displayPrint: 'none',
      '&::before': {
        content: '""',
        position: 'absolute',
        inset: 'auto 0 100%',
        height: 24,
        background: ({ palette }) =>
          `linear-gradient(to top, ${palette.background.default}, ${alpha(palette.background.default, 0)})`,
        pointerEvents: 'none',
      },
    }}
  >
    <Box
      sx={{
        display: 'flex',
        flexWrap: 'wrap',
        gap: 1.5,
        maxWidth: taskWidth,
        mx: 'auto',
        px: 2.5,
        pt: 0.5,
        pb: 2.5,
        '& > .MuiButton-root': { px: 2 },
        '& > :last-child': { flexGrow: 1 },
      }}
    >
      {children}
    </Box>
  </Box>
)
