import { View } from '@react-pdf/renderer'
import { withDefaultStyle } from './withDefaultStyle'

export const SingleLine = withDefaultStyle(View, { display: 'flex', flexDirection: 'row' })
