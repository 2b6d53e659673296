import Typography, { type TypographyProps } from '@mui/material/Typography'

/** An error below a form or a list. Screen readers read it when it appears. */
export const ErrorText = (props: TypographyProps) => (
  <Typography color="error" component="span" role="alert" variant="body2" {...props} />
)
