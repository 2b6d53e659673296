import Card from '@mui/material/Card'
import type { ReactNode } from 'react'
import type { MessageId } from '../../contract/MessageId'
import { SheetSection } from '../ui/layout/SheetSection'

interface Props {
  readonly titleId: MessageId
  readonly children: ReactNode
}

/** A sheet with companies to choose from. */
export const BillerSection = ({ children, titleId }: Props) => (
  <Card sx={{ mb: 1.5, py: 1 }}>
    <SheetSection titleId={titleId}>{children}</SheetSection>
  </Card>
)
