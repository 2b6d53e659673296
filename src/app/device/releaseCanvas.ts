/** Phones free a canvas's memory late, unless it has no size. */
export const releaseCanvas = (canvas: HTMLCanvasElement) => {
  canvas.width = 0
  canvas.height = 0
}
