import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { useContext, useEffect, useRef, useState } from 'react'
import CashInOutChooser from '../../accounts/dashboard/CashInOutChooser'
import { EventsContext } from '../../app/contexts/contexts'
import { hideSplashScreen } from '../../app/device/hideSplashScreen'
import { loadCompressedImage } from '../../app/device/loadCompressedImage'
import { nativeOpenBlob } from '../../app/device/nativeOpenBlob'
import { PrintIconButton } from '../../app/device/PrintIconButton'
import { usePhotoPicker } from '../../app/device/usePhotoPicker'
import { cashWays } from '../../money/cash/cashWays'
import { Button } from '../controls/Button'
import { KitSection } from './KitSection'

/** What browser and phone do differently: "/kit.html?shell=android" shows the phone's way. */
export function KitDevice() {
  const events = useContext(EventsContext)
  const fileInput = useRef<HTMLInputElement>(null)
  const [cashButton, setCashButton] = useState<HTMLElement | null>(null)
  const [photo, setPhoto] = useState('')
  const { dialogs, input } = usePhotoPicker(async (picked) =>
    setPhoto(await loadCompressedImage(picked, events)),
  )
  useEffect(hideSplashScreen, [])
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
