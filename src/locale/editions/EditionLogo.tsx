import { type CSSProperties, useContext } from 'react'
import { MetadataContext, UserContext } from '../../core/contexts/contexts'
import { EditionLogoPicture } from './EditionLogoPicture'
import { LawFirmLogo } from './LawFirmLogo'

const defaultStyle: CSSProperties = {
  display: 'inherit',
  height: 'auto',
  margin: '0 auto',
  maxHeight: '64px',
  maxWidth: '285px',
  width: '100%',
}

/** The running edition's logo. Editions with legal cases show the logo of the user's law firm instead. */
export function EditionLogo({ style = defaultStyle }: { readonly style?: CSSProperties }) {
  const { hasLegalCases } = useContext(MetadataContext)
  const { lawData } = useContext(UserContext)
  return hasLegalCases ? (
    <LawFirmLogo firmID={lawData?.firmID} style={style} />
  ) : (
    <EditionLogoPicture style={style} />
  )
}
