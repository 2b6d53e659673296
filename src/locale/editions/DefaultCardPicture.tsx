/*
 * Draws a debit card as an SVG of 320 by 200 units: a metallic gradient, the edition's logo as a
 * pale backdrop, and texts on top. The app name comes from the metadata context and the logo from
 * a hook, while the balance, currency and name are props. Remaining props are spread after the
 * defaults on the root element, so a caller can override the fill or the viewBox.
 */
import { type ComponentProps, useContext, useId } from 'react'
import { MetadataContext } from '../../core/contexts/contexts'
import { useEditionLogo } from './useEditionLogo'

export interface CardPictureProps extends ComponentProps<'svg'> {
  /** The formatted amount, with its currency sign. */
  balance?: string
  /**
   * Shown inside the pill under the balance. The pill is drawn even without it.
   */
  currencyCode?: string
  name?: string
}

/**
 * Set on the root and inherited by the shapes and texts that have no fill of their own.
 */
const ink = '#17212B'

/** The debit card with its balance. */
export function DefaultCardPicture({ balance = '', currencyCode, name, ...rest }: CardPictureProps) {
  const { appName } = useContext(MetadataContext)
  // May be undefined; the backdrop's path then has no data and draws nothing, while the rest of
  // the card still appears.
  const logo = useEditionLogo()
  // Ids are shared by the whole page, so two cards need different ones to refer to their own
  // gradient and clip path.
  const id = useId()
  // Longer balances shrink in proportion: "$1,234,567.89" has 13 characters and gets 44 * 11 / 13,
  // about 37. An empty balance divides by zero, but Math.min turns the resulting Infinity into 1.
  return (
    // biome-ignore lint/a11y/noSvgWithoutTitle: screen readers read its texts, so it needs no title.
    <svg viewBox="0 0 320 200" fill={ink} {...rest}>
      <defs>
        <linearGradient id={`${id}fill`} x1="0" y1="0" x2="0.35" y2="1">
          <stop stopColor="#B4B7BB" />
          <stop offset="0.4" stopColor="#E9EBED" />
          <stop offset="0.7" stopColor="#CDD0D4" />
          <stop offset="1" stopColor="#C2C5CB" />
        </linearGradient>
        <clipPath id={`${id}shape`}>
          <rect width="320" height="200" rx="20" />
        </clipPath>
      </defs>
      <g clipPath={`url(#${id}shape)`}>
        <rect width="320" height="200" fill={`url(#${id}fill)`} />
        <svg
          aria-hidden
          x="150"
          y="-40"
          width="240"
          height="195"
          fill="#FFFFFF"
          fillOpacity="0.35"
          viewBox={logo?.firstShape}
          preserveAspectRatio="xMinYMax slice"
        >
          <path d={logo?.paths[0]?.d} />
        </svg>
      </g>
      <text x="20" y="36" fontSize="14" fontWeight="700" letterSpacing="3">
        {appName.toUpperCase()}
      </text>
      {/* Up to eleven characters fit at full size, such as "$123,456.78". */}
      <text
        x="20"
        y="112"
        fontSize={44 * Math.min(1, 11 / balance.length)}
        fontWeight="800"
        letterSpacing="-0.035em"
      >
        {balance}
      </text>
      <rect x="20" y="124" width="48" height="22" rx="11" />
      <text x="44" y="139" textAnchor="middle" fontSize="11" fontWeight="700" fill="#FFFFFF">
        {currencyCode}
      </text>
      <text x="20" y="180" fontSize="13" fontWeight="600">
        {name}
      </text>
      <g fontWeight="800" textAnchor="end">
        <text x="300" y="168" fontSize="9">
          DEBIT
        </text>
        <text x="300" y="182" fontSize="15">
          CARD
        </text>
      </g>
    </svg>
  )
}
