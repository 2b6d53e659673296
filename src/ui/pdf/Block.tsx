import { View } from '@react-pdf/renderer'
import { withDefaultStyle } from './withDefaultStyle'

/** A column in a `Section`. The columns share the width. */
export const Block = withDefaultStyle(View, { flexGrow: 1 })
