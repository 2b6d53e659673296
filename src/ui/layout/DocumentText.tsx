import Box from '@mui/material/Box'
import type { ReactNode } from 'react'

interface Props {
  readonly children: ReactNode
  /** The language of the text, if it isn't the user's. */
  readonly lang?: string
}

/** A long text, such as a contract. Its headings, lists, links and tables are plain HTML elements. */
export const DocumentText = ({ children, lang }: Props) => (
  <Box
    lang={lang}
    sx={({ palette }) => ({
      width: '100%',
      typography: 'body1',
      '& h1': { typography: 'h4', mt: 4, mb: 1 },
      '& h2': { typography: 'h5', mt: 3, mb: 1 },
      '& h3': { typography: 'subtitle1', mt: 2.5, mb: 0.5 },
      '&& > :not(* + *)': { mt: 0 },
      // At the end of a printed text, this space could need another sheet.
      '&& > :last-child': { mb: 0 },
      '& p': { my: 1.5 },
      '& p[role=heading]': { typography: 'h5', mt: 3, mb: 1, breakAfter: 'avoid' },
      '& :is(h1, h2, h3)[role=presentation]': { my: 1.5, typography: 'body1', breakAfter: 'auto' },
      '& a': { color: 'info.main', overflowWrap: 'anywhere' },
      '& img': { maxWidth: '100%' },
      '& ul, & ol': { my: 1.5, pl: 3 },
      '& ol:has(> li > [role=heading])': { mt: 3, breakAfter: 'avoid' },
      '& li': { mb: 1 },
      '& table': { borderCollapse: 'collapse', bgcolor: 'background.paper', typography: 'body2' },
      '& :is(td, th) em': { overflowWrap: 'anywhere' },
      '& caption': { typography: 'subtitle2', pb: 1, textAlign: 'left' },
      '& th, & td': {
        p: { xs: 1, sm: 1.5 },
        border: `1px solid ${palette.divider}`,
        textAlign: 'left',
        verticalAlign: 'top',
      },
      '& :is(td, th) > *': { my: 0, '& + *': { mt: 1 } },
      // A table inside a cell fills the cell.
      '& :is(td, th):has(> table)': { p: 0, '& > table': { width: '100%' }, '& > p': { p: 1 } },
      // Such a row may be longer than the rest of a sheet, so it may be divided.
      '& tr:has(table)': { breakInside: 'auto' },
      // A row with only one cell is the title of the rows below.
      '& tr > :is([colspan="3"], [colspan="4"]):only-child': { bgcolor: 'divider', fontWeight: 700 },
      // When printed, a table's head is repeated on each sheet and never divided. These styles prevent that.
      '& thead': { '@media print': { display: 'table-row-group', breakInside: 'auto' } },
      // Some texts have all rows of a table in its head. Real titles are marked as bold.
      '& th': { fontWeight: 'inherit' },
    })}
  >
    {children}
  </Box>
)

/** A table of a document. If it is wider than the screen, the user can scroll it sideways, also with the arrow keys. */
export const DocumentTable = ({
  children,
  label,
}: {
  readonly children: ReactNode
  readonly label: string
}) => (
  <Box
    aria-label={label}
    component="section"
    tabIndex={0}
    sx={{ my: 2, overflowX: 'auto', breakInside: 'auto', '@media print': { overflow: 'visible' } }}
  >
    <table>{children}</table>
  </Box>
)
