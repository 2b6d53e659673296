const short = { min: 1536, max: 3216 }
const long = { min: 2048, max: 4288 }
export const longestPictureSide = long.max

/**
 * Returns the id of the text that says why a picture of a document is refused, or an empty text. Sizes are in pixels.
 */
export const pictureProblem = ({ height, width }: { readonly height: number; readonly width: number }) => {
  const [shortSide, longSide] = height > width ? [width, height] : [height, width]
  if (longSide > long.max || shortSide > short.max) return 'ID_Image_Error_Img_Large'
  if (longSide < long.min || shortSide < short.min) return 'ID_Image_Error_Img_Small'
  return ''
}
