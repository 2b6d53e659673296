import LinearProgress from '@mui/material/LinearProgress'
import Typography from '@mui/material/Typography'
import { type ReactNode, useId } from 'react'

interface Props {
  readonly text: ReactNode
  /** In percent. If missing, the bar only shows that something is happening. */
  readonly value?: number
}

export function LinearProgressText({ text, value }: Props) {
  const id = useId()
  return (
    <div>
      <Typography id={id} sx={{ mb: 1 }}>
        {text}
      </Typography>
      <LinearProgress
        aria-labelledby={id}
        value={value}
        variant={value === undefined ? 'indeterminate' : 'determinate'}
      />
    </div>
  )
}
