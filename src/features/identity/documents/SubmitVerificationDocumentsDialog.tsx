import { useContext, useEffect, useState } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import { persistentStorage } from '../../../core/services/persistentStorage'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { MessageDialog } from '../../../ui/controls/MessageDialog'
import { pageIdentificationRoute } from './documentPages'

/** Asks for the documents at each visit, until the user has opened their page once. */
export default function SubmitVerificationDocumentsDialog() {
  const { documents, id: userId } = useContext(UserContext)
  const key = `skip.document.verification.modal.${userId}` as const
  const [isOpen, setOpen] = useState(false)

  useEffect(() => {
    let isCurrent = true
    void persistentStorage.get(key).then((answer) => {
      if (isCurrent) setOpen(!answer)
    })
    return () => {
      isCurrent = false
    }
  }, [key])

  const close = () => setOpen(false)
  return (
    <MessageDialog
      open={isOpen}
      onBack={close}
      titleId="Upload_ID_Documents"
      text={<FormattedMessage id="Upload_ID_Documents_Body_Text" />}
      actions={
        <>
          <Button onClick={close}>
            <FormattedMessage id="global.Close" />
          </Button>
          <ButtonLink
            autoFocus
            to={pageIdentificationRoute}
            variant="contained"
            onClick={() => void persistentStorage.set(key, String(documents.documentsUploaded))}
          >
            <FormattedMessage id="global.Upload" />
          </ButtonLink>
        </>
      }
    />
  )
}
