import { type CSSProperties, memo, useContext } from 'react'
import type { User } from '../../../contract/records'
import { MetadataContext } from '../../app/contexts/contexts'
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

interface Props {
  user?: Pick<User, 'lawData'>
  style?: CSSProperties
}

/** The running edition's logo; the legal-services edition shows that of the user's law firm. */
export const EditionLogo = memo(function EditionLogo({ user, style = defaultStyle }: Props) {
  const { appId } = useContext(MetadataContext)
  return appId === APP_ID_CASEVAULT ? (
    <CasevaultLogo firmID={user?.lawData?.firmID ?? 0} style={style} />
  ) : (
    <EditionLogoPicture style={style} />
  )
})
