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

/** The running edition's logo; where home is a legal case, that of the user's law firm. */
export function EditionLogo({ style = defaultStyle }: { readonly style?: CSSProperties }) {
  const { hasLegalCases } = useContext(MetadataContext)
  const { lawData } = useContext(UserContext)
  return hasLegalCases ? (
    <LawFirmLogo firmID={lawData?.firmID} style={style} />
  ) : (
    <EditionLogoPicture style={style} />
  )
}
