import { View } from '@react-pdf/renderer'
import { withDefaultStyle } from './withDefaultStyle'

/** A column that takes its share of the width. */
export const Block = withDefaultStyle(View, { flexGrow: 1 })
