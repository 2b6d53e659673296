import { type ComponentProps, useContext, useId } from 'react'
import { MetadataContext } from '../../app/contexts/contexts'

export interface CardPictureProps extends ComponentProps<'svg'> {
  /** As shown, currency sign included. */
  balance?: string
  currencyCode?: string
  name?: string
}

/** White would drown in the card's silver. */
const ink = '#1A1A1A'
const font = { fontFamily: 'Roboto, Helvetica, Arial, sans-serif' }

/** The debit card with its balance, for a view box of 250 by 160. */
export function DefaultCardPicture({ balance = '', currencyCode, name, ...rest }: CardPictureProps) {
  const { appName } = useContext(MetadataContext)
  const id = useId()
  return (
    // biome-ignore lint/a11y/noSvgWithoutTitle: its texts are read aloud, so it needs no other.
    <svg {...rest} {...font}>
      <defs>
        <linearGradient id={`${id}fill`} gradientUnits="userSpaceOnUse" x1="167.5" y1="0" x2="167.5" y2="207">
          <stop stopColor="#828282" />
          <stop offset="1" stopColor="#F2F2F2" />
        </linearGradient>
        <filter id={`${id}shadow`} filterUnits="userSpaceOnUse" x="0" y="0" width="245" height="157">
          <feDropShadow dx="0" dy="4" stdDeviation="2" floodOpacity="0.25" />
        </filter>
      </defs>
      <rect x="4" width="240" height="150" rx="20" fill={`url(#${id}fill)`} filter={`url(#${id}shadow)`} />
      <text x="228" y="27" textAnchor="end" fontSize="14" fontWeight="700" letterSpacing="4" fill="#B0B0B0">
        {appName.toUpperCase()}
      </text>
      <text
        x="50%"
        y="50%"
        textAnchor="middle"
        dominantBaseline="middle"
        // Eleven characters fill the card's width: "$123,456.78".
        fontSize={`${36 * Math.min(1, 11 / balance.length)}px`}
        dy="-3"
        fontWeight="500"
        fill={ink}
      >
        {balance}
      </text>
      <g transform="scale(0.8)">
        <rect x="51%" y="74%" width="56" height="24" rx="12" fillOpacity="0.8" />
      </g>
      <g fontStyle="italic" fontWeight="900" textAnchor="end">
        <text x="232" y="128" fontSize="6" fill="#263A7A">
          DEBIT
        </text>
        <text x="232" y="141" fontSize="15" fill="#10357F">
          CARD
        </text>
      </g>
      <text
        x="50%"
        y="66%"
        textAnchor="middle"
        fontSize="11px"
        fontWeight="700"
        dominantBaseline="middle"
        fill="white"
      >
        {currencyCode}
      </text>
      <text x="20" y="135" fontSize="9px" fill={ink}>
        {name}
      </text>
    </svg>
  )
}
