import { type ComponentProps, type ComponentType, lazy, Suspense } from 'react'
import { VectorPicture, type VectorPictureData } from '../../../editions/VectorPicture'

type SvgProps = ComponentProps<'svg'>

/** Reserves a picture's place, so that the page doesn't jump when the picture arrives. */
const Place = ({ width, height, style }: SvgProps) => (
  <svg aria-hidden width={width} height={height} viewBox={`0 0 ${width} ${height}`} style={style} />
)

/** A picture that is loaded when it is first shown. */
export const lazyPicture = <Props extends SvgProps>(
  width: number,
  height: number,
  load: () => Promise<ComponentType<Props>>,
) => {
  const Picture = lazy(async () => ({
    // If the picture can't be loaded, its place stays empty, and the screen still works.
    default: await load().catch(() => ({ style }: Props) => (
      <Place width={width} height={height} style={style} />
    )),
  }))
  return (props: Props) => (
    <Suspense fallback={<Place width={width} height={height} style={props.style} />}>
      <Picture {...props} />
    </Suspense>
  )
}

export const lazyVectorPicture = (width: number, height: number, load: () => Promise<VectorPictureData>) =>
  lazyPicture(width, height, async () => {
    const picture = await load()
    return (props: SvgProps) => <VectorPicture picture={picture} {...props} />
  })
