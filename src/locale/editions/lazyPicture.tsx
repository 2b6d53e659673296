import { type ComponentProps, type ComponentType, lazy, Suspense } from 'react'
import { VectorPicture, type VectorPictureData } from '../../../editions/VectorPicture'

type SvgProps = ComponentProps<'svg'>

/** Keeps a picture's place, so that nothing jumps when it comes. */
const Place = ({ width, height, style }: SvgProps) => (
  <svg aria-hidden width={width} height={height} viewBox={`0 0 ${width} ${height}`} style={style} />
)

/** A picture that loads when it is first drawn, in the edition that shows it. */
export const lazyPicture = <Props extends SvgProps>(
  width: number,
  height: number,
  load: () => Promise<ComponentType<Props>>,
) => {
  const Picture = lazy(async () => ({
    // A screen without its picture still works.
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
