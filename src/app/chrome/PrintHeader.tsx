import Box from '@mui/material/Box'
import { useContext } from 'react'
import type { MessageId } from '../../../contract/MessageId'
import { VectorPicture } from '../../../editions/VectorPicture'
import { MetadataContext } from '../../core/contexts/contexts'
import { useEditionLogo } from '../../locale/editions/useEditionLogo'
import { useFormatMessage } from '../../locale/messages/MessagesContext'

/**
 * Replaces the app bar on paper, with the edition's logo and name and the page's title. The style sheet adds the words,
 * so that the page contains its title only once.
 */
export default function PrintHeader({ titleId }: { readonly titleId: MessageId | null }) {
  const { appDisplayName } = useContext(MetadataContext)
  const formatMessage = useFormatMessage()
  const logo = useEditionLogo()
  return (
    <Box
      aria-hidden
      data-name={appDisplayName}
      data-title={titleId ? formatMessage(titleId) : ''}
      sx={{
        display: 'none',
        displayPrint: 'grid',
        gridTemplateColumns: 'auto 1fr',
        alignItems: 'center',
        pb: 1.5,
        mb: 2,
        borderBottom: '1px solid #000',
        textAlign: 'right',
        '& svg': { gridArea: '1 / 1 / span 2', width: 'auto', height: 36 },
        '&::before': { content: 'attr(data-title)', gridArea: '1 / 2', typography: 'h4' },
        '&::after': { content: 'attr(data-name)', gridArea: '2 / 2' },
      }}
    >
      {logo && <VectorPicture picture={logo} aria-label={undefined} fill="#000" />}
    </Box>
  )
}
