import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { useContext, useEffect, useRef, useState } from 'react'
import { EventsContext } from '../../core/contexts/contexts'
import { loadCompressedImage } from '../../core/device/loadCompressedImage'
import { nativeOpenBlob } from '../../core/device/nativeOpenBlob'
import { isIos } from '../../core/services/shell'
import CashInOutChooser from '../../features/accounts/dashboard/CashInOutChooser'
import { cashWays } from '../../features/money/cash/cashWays'
import { Button } from '../../ui/controls/Button'
import { PrintIconButton } from '../../ui/controls/PrintIconButton'
import { usePhotoPicker } from '../../ui/forms/usePhotoPicker'
import { closeKeyboardBeside } from '../phone/closeKeyboardBeside'
import { hideSplashScreen } from '../phone/hideSplashScreen'
import { KitSection } from './KitSection'

/** Controls that work differently in a browser and on a phone. "/kit.html?shell=android" shows them as on a phone. */
export function KitDevice() {
  const events = useContext(EventsContext)
  const fileInput = useRef<HTMLInputElement>(null)
  const [cashButton, setCashButton] = useState<HTMLElement | null>(null)
  const [photo, setPhoto] = useState('')
  const { dialogs, input } = usePhotoPicker(async (picked) => {
    const picture = await loadCompressedImage(picked, events)
    setPhoto(picture?.dataUrl ?? '')
  })
  useEffect(hideSplashScreen, [])
  useEffect(() => (isIos ? closeKeyboardBeside() : undefined), [])
  const openFile = () => nativeOpenBlob(new Blob(['12.50\n'], { type: 'text/csv' }), 'Two months.csv')
  return (
    <KitSection title="Device">
      <Stack direction="row" useFlexGap spacing={1} sx={{ flexWrap: 'wrap' }}>
        <Button onClick={() => fileInput.current?.click()} variant="outlined">
          Add a photo
        </Button>
        <input hidden ref={fileInput} {...input} />
        <Button onClick={openFile} variant="outlined">
          Open a file
        </Button>
        <Button onClick={(event) => setCashButton(event.currentTarget)} variant="outlined">
          Cash in or out
        </Button>
        <PrintIconButton />
      </Stack>
      {photo && <Box component="img" src={photo} alt="The photo" sx={{ maxHeight: 200, maxWidth: '100%' }} />}
      {dialogs}
      <CashInOutChooser anchor={cashButton} ways={cashWays({}, 'USD')} onClose={() => setCashButton(null)} />
    </KitSection>
  )
}
