import type { ComponentProps } from 'react'
import { type AppId, editions } from '../../../editions/editions'
import { svgFrom } from './svgFrom'

type Picture = ReturnType<typeof svgFrom>

const pictures = Object.fromEntries(
  editions.map(({ logo, metadata }) => [metadata.appId, svgFrom(logo)]),
) as Record<AppId, Picture>

export const Logo = ({ appId, ...rest }: { readonly appId: AppId } & ComponentProps<Picture>) => {
  const Picture = pictures[appId]
  return <Picture {...rest} />
}
