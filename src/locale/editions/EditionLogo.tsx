import { type CSSProperties, useContext } from 'react'
import { MetadataContext, UserContext } from '../../app/contexts/contexts'
import { APP_ID_CASEVAULT } from './appIds'
import { CasevaultLogo } from './CasevaultLogo'
import { EditionLogoPicture } from './EditionLogoPicture'

const defaultStyle: CSSProperties = {
  display: 'inherit',
  height: 'auto',
  margin: '0 auto',
  maxHeight: '64px',
  maxWidth: '285px',
  width: '100%',
}

/** The running edition's logo; the legal-services edition shows that of the user's law firm. */
export function EditionLogo({ style = defaultStyle }: { readonly style?: CSSProperties }) {
  const { appId } = useContext(MetadataContext)
  const { lawData } = useContext(UserContext)
  return appId === APP_ID_CASEVAULT ? (
    <CasevaultLogo firmID={lawData?.firmID} style={style} />
  ) : (
    <EditionLogoPicture style={style} />
  )
}
