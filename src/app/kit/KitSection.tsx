import Card from '@mui/material/Card'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'

export const KitSection = ({ children, title }: { readonly children: ReactNode; readonly title: string }) => (
  <Card component="section" sx={{ mb: 3, p: { xs: 1.5, sm: 2.5 }, breakInside: 'avoid' }}>
    <Typography component="h2" sx={{ mb: 2 }} variant="h6">
      {title}
    </Typography>
    <Stack sx={{ alignItems: 'start', gap: 2 }}>{children}</Stack>
  </Card>
)
