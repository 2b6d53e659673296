import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { LabelWithDetail } from '../ui/controls/LabelWithDetail'
import { BillerPicture } from './BillerPicture'

interface Props {
  readonly name: string
  readonly detail: ReactNode
  readonly serviceID: number | undefined
}

/** Whom a payment is for. */
export const VendorHeading = ({ detail, name, serviceID }: Props) => (
  <Box sx={{ display: 'flex', alignItems: 'center', gap: 2, pb: 2 }}>
    <div aria-hidden>
      <BillerPicture name={name} serviceID={serviceID} />
    </div>
    <Typography component="h2" variant="h5">
      <LabelWithDetail label={name} detail={detail} />
    </Typography>
  </Box>
)
