import type { CSSProperties, ReactNode } from 'react'
import { opening, takesTapsAtOnce } from '../layout/theme'

const style: CSSProperties = { display: 'grid', animation: opening, ...takesTapsAtOnce }

/**
 * Around a step's button: ignores taps while it opens, instead of the button. A button that has this animation itself
 * takes longer to show that it was pressed.
 */
export const StepperSlot = ({ children }: { readonly children: ReactNode }) => (
  <span style={style}>{children}</span>
)
