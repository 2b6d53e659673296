import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import { useContext, useRef, useState } from 'react'
import { EventsContext } from '../../core/contexts/contexts'
import { loadSquareImage } from '../../core/device/loadSquareImage'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { IconButton } from '../../ui/controls/IconButton'
import { CameraIcon, DeleteIcon } from '../../ui/controls/icons'
import { LoadingDialog } from '../../ui/controls/LoadingDialog'
import { UserAvatar } from '../../ui/controls/UserAvatar'
import type { FieldProps } from '../../ui/forms/useForm'
import { usePhotoPicker } from '../../ui/forms/usePhotoPicker'

interface Props extends FieldProps {
  readonly firstName: string
}

/** The user's photo, as others see it. `value` is a URL, or a `data:` URL for a new picture. */
export function ProfilePhotoField({ disabled, firstName, name, onChange, value }: Props) {
  const events = useContext(EventsContext)
  const formatMessage = useFormatMessage()
  const fileInput = useRef<HTMLInputElement>(null)
  const [isProcessing, setProcessing] = useState(false)
  const { dialogs, input } = usePhotoPicker(async (photo) => {
    setProcessing(true)
    const picture = await loadSquareImage(photo, events)
    if (picture) onChange(picture)
    setProcessing(false)
  })
  return (
    <Box sx={{ position: 'relative', width: 'fit-content', mx: 'auto', mb: 1.5 }}>
      <ButtonBase
        aria-label={formatMessage('Upload_Photo')}
        disabled={disabled}
        onClick={() => fileInput.current?.click()}
        sx={{ borderRadius: '50%' }}
      >
        <UserAvatar firstName={firstName} photo={value} size={96} />
        <Box sx={badge}>
          <CameraIcon sx={{ fontSize: 20 }} />
        </Box>
      </ButtonBase>
      {value && (
        <IconButton
          aria-label={formatMessage('Remove_Photo')}
          disabled={disabled}
          onClick={() => onChange('')}
          sx={{ position: 'absolute', top: -12, right: -48 }}
        >
          <DeleteIcon />
        </IconButton>
      )}
      <input hidden ref={fileInput} name={name} {...input} />
      {dialogs}
      <LoadingDialog
        open={isProcessing}
        dialogTitleText={<FormattedMessage id="global.Processing Image" />}
      />
    </Box>
  )
}

const badge = {
  position: 'absolute',
  right: -6,
  bottom: -2,
  display: 'flex',
  p: 1,
  border: 4,
  borderColor: 'background.default',
  borderRadius: '50%',
  color: 'primary.contrastText',
  bgcolor: 'primary.main',
}
