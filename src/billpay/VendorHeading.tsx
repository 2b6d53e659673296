import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { LabelWithDetail } from '../ui/controls/LabelWithDetail'

interface Props {
  readonly name: string
  readonly detail: ReactNode
}

/** Whom a payment is for. */
export const VendorHeading = ({ detail, name }: Props) => (
  <Typography component="h2" variant="h5" sx={{ pb: 2 }}>
    <LabelWithDetail label={name} detail={detail} />
  </Typography>
)
