import CssBaseline from '@mui/material/CssBaseline'
import GlobalStyles from '@mui/material/GlobalStyles'
// The provider of `@mui/material` is larger, because it can also keep the colours in CSS variables.
import { ThemeProvider } from '@mui/system'
import { type ReactNode, useMemo } from 'react'
import type { EditionTheme } from '../../../contract/pageConfig'
import { fontFaces } from './fontFaces'
import { printStyles } from './printStyles'
import { makeTheme } from './theme'

interface Props {
  readonly children: ReactNode
  readonly editionTheme: EditionTheme
}

const globalStyles = <GlobalStyles styles={[fontFaces, printStyles]} />

export function ThemeContextProvider({ children, editionTheme }: Props) {
  const theme = useMemo(() => makeTheme(editionTheme), [editionTheme])
  return (
    <ThemeProvider theme={theme}>
      <CssBaseline />
      {globalStyles}
      {children}
    </ThemeProvider>
  )
}
