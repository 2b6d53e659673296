/** How the camera was held, as in EXIF: 1 upright, 3 upside down, 6 and 8 on one of its sides. */
type Orientation = 1 | 3 | 6 | 8

/** How many clockwise quarter turns bring the stored picture upright. */
const turns: Readonly<Record<Orientation, number>> = { 1: 0, 3: 2, 6: 1, 8: 3 }

/** How many pictures were taken. Each has another shirt colour, because the ID check refuses the same picture twice. */
let count = 0

/** Draws a portrait photo. Like a camera, it doesn't turn the photo upright, but stores how the camera was held. */
export const takePicture = async (orientation: Orientation, maxSide: number, quality: number) => {
  const height = Math.min(2048, maxSide)
  const width = height * 0.75
  const canvas = document.createElement('canvas')
  const isLying = turns[orientation] % 2 === 1
  canvas.width = isLying ? height : width
  canvas.height = isLying ? width : height
  const context = canvas.getContext('2d')
  if (!context) throw new Error('The browser draws no pictures.')

  context.translate(canvas.width / 2, canvas.height / 2)
  context.rotate((-turns[orientation] * Math.PI) / 2)
  context.scale(height / 1000, height / 1000)
  drawPerson(context)

  const picture = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality))
  if (!picture) throw new Error('The picture could not be written.')
  const bytes = new Uint8Array(await picture.arrayBuffer())
  return new Blob([bytes.slice(0, 2), exifOf(orientation), bytes.slice(2)], { type: 'image/jpeg' })
}

/** Draws on an area of 750 by 1000, with the origin in the middle. */
const drawPerson = (context: CanvasRenderingContext2D) => {
  const shape = (colour: string, draw: () => void) => {
    context.fillStyle = colour
    context.beginPath()
    draw()
    context.fill()
  }
  shape('#bcd9ea', () => context.rect(-375, -500, 750, 1000))
  shape('#f4efe6', () => context.rect(-375, 250, 750, 250))
  shape(`hsl(${count++ * 40} 38% 30%)`, () => context.ellipse(0, 480, 300, 260, 0, 0, 2 * Math.PI))
  shape('#c68e6b', () => context.rect(-60, 120, 120, 140))
  shape('#3a2a22', () => context.ellipse(0, -70, 190, 230, 0, 0, 2 * Math.PI))
  shape('#d9a17c', () => context.ellipse(0, -20, 155, 200, 0, 0, 2 * Math.PI))
  shape('#2b2320', () => context.arc(-60, -40, 14, 0, 2 * Math.PI))
  shape('#2b2320', () => context.arc(60, -40, 14, 0, 2 * Math.PI))
  shape('#a3524a', () => context.ellipse(0, 75, 55, 22, 0, 0, Math.PI))
}

/** The JPEG segment with the EXIF entry "Orientation". */
const exifOf = (orientation: Orientation) =>
  new Uint8Array([
    ...[0xff, 0xe1, 0, 34],
    ...[0x45, 0x78, 0x69, 0x66, 0, 0], // "Exif"
    ...[0x4d, 0x4d, 0, 42, 0, 0, 0, 8], // big-endian, first list at byte 8
    ...[0, 1], // one entry: tag 0x0112, a short, one of it
    ...[0x01, 0x12, 0, 3, 0, 0, 0, 1, 0, orientation, 0, 0],
    ...[0, 0, 0, 0],
  ])
