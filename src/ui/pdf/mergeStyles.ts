import type { ViewProps } from '@react-pdf/renderer'

/** A record of properties in points, or a list in which later records win. */
export type PdfStyle = ViewProps['style']

export const mergeStyles = (...styles: readonly PdfStyle[]) =>
  styles.flat().filter((style) => style !== undefined && style !== null)
