const left = 'env(safe-area-inset-left, 0px)'
/** How much of the screen's right edge the camera covers when the phone is held sideways. */
export const cameraRight = 'env(safe-area-inset-right, 0px)'

/** When a phone is held sideways, its camera covers the left or the right edge. The content stays beside it. */
export const besideCamera = { paddingInline: `${left} ${cameraRight}` } as const

/** For a coloured area inside `besideCamera`: only its content stays beside the camera, the colour reaches the edges. */
export const behindCamera = {
  ...besideCamera,
  marginInline: `calc(-1 * ${left}) calc(-1 * ${cameraRight})`,
} as const
