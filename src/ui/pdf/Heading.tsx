import { Line, type LineProps } from './Line'

export const Heading = (props: LineProps) => <Line baseStyle={{ fontSize: 13, margin: 3 }} {...props} />
