import Box from '@mui/material/Box'
import { useContext } from 'react'
import { MetadataContext } from '../../../core/contexts/contexts'
import { lookOf } from '../../../locale/editions/editionLooks'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'

/** Shows new visitors whose page this is. */
export const SignInTitle = () => (
  <>
    <Box component="span" sx={{ display: 'block', color: 'text.secondary', typography: 'body2' }}>
      {lookOf(useContext(MetadataContext).appId)?.name}
    </Box>
    <FormattedMessage id="Welcome_Back" />
  </>
)
