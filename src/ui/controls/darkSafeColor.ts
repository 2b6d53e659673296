/** Turns a dark colour ("#" and six digits) into a light shade of the same hue, for text on a dark background. */
export function darkSafeColor(colour: string) {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16))
  const brightness = (299 * red + 587 * green + 114 * blue) / 1000
  if (brightness >= 128) return colour

  const max = Math.max(red, green, blue)
  const range = max - Math.min(red, green, blue)
  const lightness = (2 * max - range) / 510
  const saturation = range === 0 ? 0 : range / 255 / (1 - Math.abs(2 * lightness - 1))
  const percent = (part: number) => Math.trunc(part * 100)
  // For a colour of medium lightness, the opposite would still be too dark. At 78 %, every hue is readable.
  const lightened = Math.max(78, 100 - percent(lightness))
  return `hsl(${hueOf(red, green, blue, max, range)}, ${percent(saturation)}%, ${lightened}%)`
}

function hueOf(red: number, green: number, blue: number, max: number, range: number) {
  if (range === 0) return 0
  if (max === red) return Math.trunc((60 * (green - blue)) / range + 360) % 360
  return Math.trunc(60 * (max === green ? (blue - red) / range + 2 : (red - green) / range + 4))
}
