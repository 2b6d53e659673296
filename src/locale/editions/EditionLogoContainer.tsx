import Grid from '@mui/material/Grid'
import type { ReactNode } from 'react'
import { APP_ID_CASEVAULT, APP_ID_ORVEL, APP_ID_QUARRIN, APP_ID_TARNEL } from './appIds'
import { componentByAppId } from './componentByAppId'

/** A centred cell, so many twelfths wide on phones and from small screens up. */
const cell =
  (xs: number, sm: number) =>
  ({ children }: { children: ReactNode }) => (
    <Grid container sx={{ justifyContent: 'center' }}>
      <Grid size={{ xs, sm }}>{children}</Grid>
    </Grid>
  )

/** Gives each logo the width at which all of them look equally large. */
export const EditionLogoContainer = componentByAppId(
  {
    [APP_ID_TARNEL]: cell(8, 5),
    [APP_ID_QUARRIN]: cell(10, 5),
    [APP_ID_ORVEL]: cell(9, 3),
    [APP_ID_CASEVAULT]: cell(8, 5),
  },
  cell(6, 3),
)
