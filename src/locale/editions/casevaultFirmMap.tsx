import type { ComponentType, CSSProperties } from 'react'

/** A component that draws a law firm's entry of a table, or else the fallback. */
export const casevaultFirmMap = <Props extends { style?: CSSProperties }>(
  components: Readonly<Record<number, ComponentType<Props>>>,
  firmID: number,
  style: CSSProperties,
  Fallback: ComponentType<Props>,
) => {
  const Component = components[firmID] ?? Fallback
  return (props: Props) => <Component style={style} {...props} />
}
