import { View } from '@react-pdf/renderer'
import { withDefaultStyle } from './withDefaultStyle'

/** Contains blocks side by side. */
export const Section = withDefaultStyle(View, { flexDirection: 'row', flexGrow: 3 })
