import { Line, type LineProps } from './Line'

type Props = LineProps & {
  /** The texts of one entry are on the same line, separated by commas. */
  readonly lines: readonly (string | readonly string[])[]
}

/** A label with its values below it. */
export const WrappedLine = ({ lines, ...label }: Props) => (
  <>
    <Line {...label} value="" />
    {lines.map((entry, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a document is drawn once
      <Line key={index} text={[entry].flat().join(', ')} />
    ))}
  </>
)
