import CssBaseline from '@mui/material/CssBaseline'
import { ThemeProvider } from '@mui/material/styles'
import { type ReactNode, useMemo } from 'react'
import type { EditionTheme } from '../../../contract/pageConfig'
import { makeTheme } from './theme'

interface Props {
  readonly children: ReactNode
  readonly editionTheme: EditionTheme
}

export function ThemeContextProvider({ children, editionTheme }: Props) {
  const theme = useMemo(() => makeTheme(editionTheme), [editionTheme])
  return (
    <ThemeProvider theme={theme}>
      <CssBaseline />
      {children}
    </ThemeProvider>
  )
}
