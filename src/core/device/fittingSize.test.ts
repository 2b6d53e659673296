import { expect, test } from 'vitest'
import { fittingSize } from './fittingSize'

test.each([
  { photo: [3000, 4000], maxSide: 4288, fits: [3000, 4000] },
  { photo: [3000, 4000], maxSide: 2000, fits: [1500, 2000] },
  // 48 megapixels are too many for a phone's canvas.
  { photo: [6000, 8000], maxSide: undefined, fits: [3547, 4729] },
])(
  'a photo of $photo px within $maxSide becomes $fits',
  ({ fits, maxSide, photo: [width = 0, height = 0] }) => {
    expect(Object.values(fittingSize({ width, height }, maxSide))).toEqual(fits)
  },
)
