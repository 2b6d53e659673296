import { hexToRgb, isLight, rgbToHsl } from './avatarColours'

/** Turns a dark colour into the light shade of the same hue, to be read on a dark surface. */
export function darkSafeColor(colour: string) {
  const rgb = hexToRgb(colour)
  if (isLight(rgb)) return colour
  const { h, s, l } = rgbToHsl(rgb)
  return `hsl(${h}, ${Math.trunc(s)}%, ${100 - Math.trunc(l)}%)`
}
