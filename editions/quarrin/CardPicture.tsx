/*
 * Draws the Quarrin sample card as one SVG. A rounded rectangle clips the coloured squares, and
 * the logo, chip and placeholder texts are painted on top in that order. The caller sets the size
 * through style, since the drawing scales with its viewBox.
 */
import type { ComponentProps } from 'react'
import { VectorPicture } from '../VectorPicture.tsx'
import { logo } from './logo.ts'

/**
 * Both placeholder texts share this style. If no OCR font is installed, monospace steps in, and
 * textLength still holds the long line at 440 units.
 */
const embossed = { fontFamily: "'OCR A', 'OCR A Extended', 'OCR-A', monospace", fill: 'white' }

/** A sample card: it shows no number, balance or name of the holder. */
export const CardPicture = ({ style }: ComponentProps<'svg'>) => (
  <svg role="img" aria-label={logo.title} viewBox="0 0 570 360" style={style}>
    <clipPath id="quarrin-card">
      <rect width="570" height="360" rx="28" />
    </clipPath>
    <g clipPath="url(#quarrin-card)">
      <rect width="570" height="360" fill="#A63F24" />
      <path d="M390 0H570V120H390ZM450 120H570V240H450ZM330 240H450V360H330Z" fill="#B64D30" />
      <path d="M510 0H570V60H510ZM450 240H570V360H450Z" fill="#8C331B" />
    </g>
    <VectorPicture picture={logo} x="34" y="32" width="190" height="51" color="white" />
    <rect x="36" y="128" width="62" height="46" rx="8" fill="#F0B48A" />
    <path d="M36 151H56M78 151H98M56 128V174M78 128V174" stroke="#A63F24" strokeWidth="2" />
    <text x="36" y="246" fontSize="32" textLength="440" {...embossed}>
      XXXX XXXX XXXX XXXX
    </text>
    <text x="36" y="312" fontSize="22" {...embossed}>
      MM/YY
    </text>
  </svg>
)
