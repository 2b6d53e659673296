import type { ViewProps } from '@react-pdf/renderer'

/** Properties in points, or a list of such records. The later ones win. */
export type PdfStyle = ViewProps['style']

export const mergeStyles = (...styles: readonly PdfStyle[]) =>
  styles.flat().filter((style) => style !== undefined && style !== null)
