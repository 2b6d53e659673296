import Card from '@mui/material/Card'
import type { ReactNode } from 'react'
import { SheetSection } from '../ui/layout/SheetSection'

interface Props {
  readonly titleId: string
  readonly children: ReactNode
}

/** A sheet with companies to choose from. */
export const BillerSection = ({ children, titleId }: Props) => (
  <Card sx={{ mb: 1.5, py: 1 }}>
    <SheetSection titleId={titleId}>{children}</SheetSection>
  </Card>
)
