import type { ComponentProps } from 'react'

/** A drawing as data, so that screens and PDF documents draw the same one. */
export interface VectorPictureData {
  /** What a screen reader says. */
  readonly title: string
  readonly width: number
  readonly height: number
  /**
   * If missing, the picture has the colour of the text around it, so that it is visible on light and dark backgrounds.
   */
  readonly fill?: string
  /** The view box of the first path, for places that show only this path. */
  readonly firstShape?: string
  readonly paths: readonly { readonly d: string; readonly opacity?: number }[]
}

type Props = ComponentProps<'svg'> & { picture: VectorPictureData }

export const VectorPicture = ({ picture, ...rest }: Props) => (
  <svg
    role="img"
    aria-label={picture.title}
    width={picture.width}
    height={picture.height}
    viewBox={`0 0 ${picture.width} ${picture.height}`}
    fill={picture.fill ?? 'currentColor'}
    {...rest}
  >
    {picture.paths.map(({ d, opacity }) => (
      <path key={d} d={d} fillOpacity={opacity} />
    ))}
  </svg>
)
