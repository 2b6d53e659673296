import { Path, type SVGProps, Svg } from '@react-pdf/renderer'
import type { VectorPictureData } from '../../../editions/VectorPicture'

interface Size {
  readonly width?: number
  readonly height?: number
}

/** If only one side is given, the picture keeps its proportions. */
export const sizeOf = (picture: Required<Size>, { height, width }: Size) => {
  const scale =
    width !== undefined ? width / picture.width : height !== undefined ? height / picture.height : 1
  return { width: picture.width * scale, height: picture.height * scale }
}

const isWhite = (colour: string) => /^#fff(fff)?$/i.test(colour)

type Props = Omit<SVGProps, 'width' | 'height' | 'viewBox' | 'children'> & Size & { readonly fill?: string }

/** Draws a picture of the client in a PDF document, where white becomes black. */
export const svgFrom =
  (picture: VectorPictureData) =>
  ({ fill = picture.fill ?? '#000000', height, width, ...rest }: Props) => (
    <Svg {...rest} {...sizeOf(picture, { height, width })} viewBox={`0 0 ${picture.width} ${picture.height}`}>
      {picture.paths.map(({ d, opacity }) => (
        <Path key={d} d={d} fill={isWhite(fill) ? '#000000' : fill} fillOpacity={opacity} />
      ))}
    </Svg>
  )
