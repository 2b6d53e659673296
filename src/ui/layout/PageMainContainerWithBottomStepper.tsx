import Box from '@mui/material/Box'
import { type ReactNode, useContext } from 'react'
import { KeyboardHeightContext } from './KeyboardHeightContextProvider'

interface Props {
  readonly appBar?: ReactNode
  readonly children: ReactNode
  readonly stepNext?: ReactNode
  readonly stepPrev?: ReactNode
}

/** A flow's frame: the step's title, its content, and the way back and on at the bottom. */
export function PageMainContainerWithBottomStepper({ appBar, children, stepNext, stepPrev }: Props) {
  const isKeyboardShown = useContext(KeyboardHeightContext) > 0
  return (
    <Box sx={{ display: 'flex', flexDirection: 'column', height: '100%' }}>
      {appBar}
      {/* A step may hold nothing but text; the arrow keys must scroll it all the same. */}
      <Box tabIndex={0} sx={{ flex: 1, minHeight: 0, overflowX: 'hidden', overflowY: 'auto' }}>
        {children}
      </Box>
      {(stepNext || stepPrev) && !isKeyboardShown && (
        <BottomToolbar>
          {stepPrev}
          {stepNext && <Box sx={{ ml: 'auto' }}>{stepNext}</Box>}
        </BottomToolbar>
      )}
    </Box>
  )
}

const BottomToolbar = ({ children }: { readonly children: ReactNode }) => (
  <Box
    className="bottom-toolbar"
    sx={{
      borderTop: 1,
      borderColor: 'divider',
      bgcolor: 'background.paper',
      pb: 'env(safe-area-inset-bottom, 0px)',
      displayPrint: 'none',
    }}
  >
    <Box
      sx={{
        display: 'flex',
        alignItems: 'center',
        gap: 2,
        maxWidth: 600,
        mx: 'auto',
        px: { xs: 2, sm: 3 },
        py: 1.5,
      }}
    >
      {children}
    </Box>
  </Box>
)
