import { Path, type SVGProps, Svg } from '@react-pdf/renderer'
import type { VectorPictureData } from '../../../editions/VectorPicture'

interface Size {
  readonly width?: number
  readonly height?: number
}

/** The size in which a picture keeps its shape when only one side is given. */
export const sizeOf = (picture: Required<Size>, { height, width }: Size) => {
  const scale =
    width !== undefined ? width / picture.width : height !== undefined ? height / picture.height : 1
  return { width: picture.width * scale, height: picture.height * scale }
}

const isWhite = (colour: string) => /^#fff(fff)?$/i.test(colour)

type Props = Omit<SVGProps, 'width' | 'height' | 'viewBox' | 'children'> & Size & { readonly fill?: string }

/** A picture of the screens for paper, on which white becomes black. */
export const svgFrom =
  (picture: VectorPictureData) =>
  ({ fill = picture.fill ?? '#000000', height, width, ...rest }: Props) => (
    <Svg {...rest} {...sizeOf(picture, { height, width })} viewBox={`0 0 ${picture.width} ${picture.height}`}>
      {picture.paths.map(({ d, opacity }) => (
        <Path key={d} d={d} fill={isWhite(fill) ? '#000000' : fill} fillOpacity={opacity} />
      ))}
    </Svg>
  )
