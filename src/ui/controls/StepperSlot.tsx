import type { CSSProperties, ReactNode } from 'react'
import { opening } from '../layout/theme'

const style = { display: 'grid', animation: opening, '--opening': 'none' } as CSSProperties

/**
 * Around a step's button: ignores taps while it opens, instead of the button. A button that has this animation itself
 * takes longer to show that it was pressed.
 */
export const StepperSlot = ({ children }: { readonly children: ReactNode }) => (
  <span style={style}>{children}</span>
)
