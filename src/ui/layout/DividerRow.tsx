import Divider from '@mui/material/Divider'

export const DividerRow = () => <Divider sx={{ my: 1 }} />
