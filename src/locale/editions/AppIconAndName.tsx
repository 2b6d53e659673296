import { type CSSProperties, useContext } from 'react'
import { editions } from '../../../editions/editions'
import { MetadataContext } from '../../app/contexts/contexts'
import { MiniLogo } from './MiniLogo'

interface Props {
  appID: number
  hideIfSameAppID?: boolean
  /** Puts the logo at the right edge, and the name to its left. */
  flip?: boolean
  containerStyle?: CSSProperties
  imageStyle?: CSSProperties
  textStyle?: CSSProperties
}

/** The logo and the name of the edition in which another person holds an account. */
export default function AppIconAndName({
  appID,
  hideIfSameAppID,
  flip,
  containerStyle = { marginTop: 22 },
  imageStyle = { float: 'right', height: 32, width: 32 },
  textStyle = { float: 'right', marginLeft: 7.5, marginTop: 3.5 },
}: Props) {
  const { appId } = useContext(MetadataContext)
  if (hideIfSameAppID && appID === appId) return null

  const edition = editions.find(({ metadata }) => metadata.appId === appID)
  const logo = <MiniLogo appID={appID} imageStyle={imageStyle} />
  return (
    <div id="app-icon-and-name" style={containerStyle}>
      {flip && logo}
      <p style={textStyle}>{edition?.metadata.appSettings.APP_NAME}</p>
      {!flip && logo}
    </div>
  )
}
