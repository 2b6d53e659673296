import { useContext } from 'react'
import { MetadataContext } from '../../core/contexts/contexts'
import { nativeOpenBlob } from '../../core/device/nativeOpenBlob'
import { getLocales } from '../../locale/messages/getLocales'
import { useLocale } from '../../locale/messages/MessagesContext'
import { Button } from '../../ui/controls/Button'
import { KitSection } from './KitSection'

/** The code for PDF documents is loaded only when the button is pressed. */
export function KitPdf() {
  const metadata = useContext(MetadataContext)
  const locale = useLocale()
  const openForm = async () => {
    const [{ pdf }, { KitPdfForm }, messages] = await Promise.all([
      import('@react-pdf/renderer'),
      import('./KitPdfForm'),
      getLocales(metadata, locale),
    ])
    const form = <KitPdfForm appId={metadata.appId} messages={messages} />
    await nativeOpenBlob(await pdf(form).toBlob(), 'Form.pdf')
  }
  return (
    <KitSection title="PDF">
      <Button onClick={openForm} variant="outlined">
        Open a form
      </Button>
    </KitSection>
  )
}
