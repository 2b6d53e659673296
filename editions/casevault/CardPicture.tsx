import type { ComponentProps } from 'react'
import { VectorPicture } from '../VectorPicture.tsx'
import { logo } from './logo.ts'

/** Arches of a vault, the holder's name below. */
export const CardPicture = ({ name, style }: ComponentProps<'svg'> & { name?: string }) => (
  <svg role="img" aria-label={logo.title} viewBox="10 8 803 519" style={style}>
    <clipPath id="casevault-card">
      <rect x="10" y="8" width="803" height="519" rx="40" />
    </clipPath>
    <g clipPath="url(#casevault-card)">
      <rect width="823" height="535" fill="#12264A" />
      <g fill="none" stroke="#24406F" strokeWidth="26">
        <path d="M425 535V320A185 185 0 0 1 795 320V535" />
        <path d="M483 535V320A127 127 0 0 1 737 320V535" />
        <path d="M541 535V320A69 69 0 0 1 679 320V535" />
      </g>
    </g>
    <VectorPicture picture={logo} x="52" y="50" width="250" height="122" color="white" />
    <text x="56" y="478" fill="white" fontSize="30">
      {name}
    </text>
  </svg>
)
