interface Size {
  readonly width: number
  readonly height: number
}

/** Phones give up on larger canvases and draw nothing. */
const maximalArea = 2 ** 24

/** The size of a picture once neither side is longer than `maxSide` px; never larger than it was. */
export const fittingSize = ({ height, width }: Size, maxSide = Number.POSITIVE_INFINITY): Size => {
  const scale = Math.min(1, maxSide / Math.max(width, height), Math.sqrt(maximalArea / (width * height)))
  const scaled = (side: number) => Math.max(1, Math.floor(side * scale))
  return { width: scaled(width), height: scaled(height) }
}
