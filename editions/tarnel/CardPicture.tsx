import type { ComponentProps } from 'react'
import { VectorPicture } from '../VectorPicture.tsx'
import { logo } from './logo.ts'

/** Hills around a lake, the holder's name below. */
export const CardPicture = ({ name, style }: ComponentProps<'svg'> & { name?: string }) => (
  <svg role="img" aria-label={logo.title} viewBox="0 0 1140 740" style={style}>
    <clipPath id="tarnel-card">
      <rect width="1140" height="740" rx="56" />
    </clipPath>
    <g clipPath="url(#tarnel-card)">
      <rect width="1140" height="740" fill="#2C6A3C" />
      <path d="M420 740L770 250L890 410L960 320L1260 740Z" fill="#3A7D4B" />
      <path d="M640 740L940 440L1060 560L1140 500V740Z" fill="#245832" />
      <path d="M0 610Q280 560 570 610T1140 610V740H0Z" fill="#1D4828" />
    </g>
    <VectorPicture picture={logo} x="70" y="70" width="420" height="88" color="white" />
    <text x="70" y="692" fill="white" fontSize="42">
      {name}
    </text>
  </svg>
)
