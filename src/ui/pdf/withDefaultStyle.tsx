import type { ComponentType } from 'react'
import { mergeStyles, type PdfStyle } from './mergeStyles'

export const withDefaultStyle =
  <Props extends { readonly style?: PdfStyle }>(Component: ComponentType<Props>, defaultStyle: PdfStyle) =>
  (props: Props) => <Component {...props} style={mergeStyles(defaultStyle, props.style)} />
