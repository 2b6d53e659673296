import Typography, { type TypographyProps } from '@mui/material/Typography'

/** An error under a form or a list; read out when it appears. */
export const ErrorText = (props: TypographyProps) => (
  <Typography color="error" component="span" role="alert" variant="body2" {...props} />
)
