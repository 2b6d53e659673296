interface Size {
  readonly width: number
  readonly height: number
}

/** In pixels. On a larger canvas phones draw nothing. */
const maximalArea = 2 ** 24

/** Scales a picture's size down so that no side is longer than `maxSide` px. Never scales it up. */
export const fittingSize = ({ height, width }: Size, maxSide = Number.POSITIVE_INFINITY): Size => {
  const scale = Math.min(1, maxSide / Math.max(width, height), Math.sqrt(maximalArea / (width * height)))
  const scaled = (side: number) => Math.max(1, Math.floor(side * scale))
  return { width: scaled(width), height: scaled(height) }
}
