/** `h` in whole degrees, `s` and `l` in percent. */
export interface HslColour {
  readonly h: number
  readonly s: number
  readonly l: number
}
interface RgbColour {
  readonly r: number
  readonly g: number
  readonly b: number
}

/** From "#" and six hexadecimal digits. */
export const hexToRgb = (colour: string): RgbColour => {
  const channelAt = (position: number) => Number.parseInt(colour.slice(position, position + 2), 16)
  return { r: channelAt(1), g: channelAt(3), b: channelAt(5) }
}

const toOneDecimal = (value: number) => Math.round(value * 10) / 10

export function rgbToHsl({ r, g, b }: RgbColour): HslColour {
  const [red, green, blue] = [r / 255, g / 255, b / 255]
  const max = Math.max(red, green, blue)
  const range = max - Math.min(red, green, blue)
  const lightness = max - range / 2
  const hue = Math.round(hueSector(red, green, blue, max, range) * 60)
  const saturation = range === 0 ? 0 : range / (1 - Math.abs(2 * lightness - 1))
  return {
    h: hue < 0 ? hue + 360 : hue,
    s: toOneDecimal(saturation * 100),
    l: toOneDecimal(lightness * 100),
  }
}

function hueSector(red: number, green: number, blue: number, max: number, range: number) {
  if (range === 0) return 0
  if (max === red) return ((green - blue) / range) % 6
  return max === green ? (blue - red) / range + 2 : (red - green) / range + 4
}

export function hslToRgb({ h, s, l }: HslColour): RgbColour {
  const chroma = (1 - Math.abs((2 * l) / 100 - 1)) * (s / 100)
  const channel = (shift: number) => {
    const position = (h / 30 + shift) % 12
    const part = Math.max(-1, Math.min(position - 3, 9 - position, 1))
    return Math.round((l / 100 - (chroma / 2) * part) * 255)
  }
  return { r: channel(0), g: channel(8), b: channel(4) }
}

/** How bright a colour looks, 0 to 255. */
const brightness = ({ r, g, b }: RgbColour) => (299 * r + 587 * g + 114 * b) / 1000
export const isLight = (colour: RgbColour) => brightness(colour) >= 128

export const contrastTextColor = (colour: HslColour) => (isLight(hslToRgb(colour)) ? '#000' : '#fff')

const steps = [0, 0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9, 1]

/** Colours that go with a brand colour: four hues in many shades, none close to the brand colour itself. */
export function generateColorPalette(brandColour: string): readonly HslColour[] {
  const base = rgbToHsl(hexToRgb(brandColour))
  const hues = [0, 30, 60, 90].map((turn) => ({ ...base, h: (base.h + turn) % 360 }))
  const shades = new Map<string, HslColour>()
  for (const hue of hues) {
    for (const step of steps) {
      for (const lightness of [hue.l * (1 + step), hue.l * (1 - step)]) {
        const l = Math.round((lightness % 100) * 100) / 100
        const isTooClose = hue.h === base.h && Math.abs(1 - l / base.l) < 0.15
        if (l > 15 && l < 90 && !isTooClose) shades.set(`${hue.h} ${l}`, { ...hue, l })
      }
    }
  }
  return [...shades.values()]
}

/** Spreads names evenly over whole numbers below 2 ** 32; the same name always gives the same one. */
export function hashOf(name: string) {
  let hash = 4022871197
  for (let index = 0; index < name.length; index++) {
    hash += name.charCodeAt(index)
    let rest = 0.02519603282416938 * hash
    hash = rest >>> 0
    rest = (rest - hash) * hash
    hash = rest >>> 0
    hash += (rest - hash) * 4294967296
  }
  return hash >>> 0
}
