import SvgIcon, { type SvgIconProps } from '@mui/material/SvgIcon'

const drawing = (viewBox: string, width: number, d: string) => (props: SvgIconProps) => (
  <SvgIcon
    viewBox={viewBox}
    {...props}
    sx={{ width, maxWidth: '100%', height: 'auto', color: 'primary.main', ...props.sx }}
  >
    <path
      d={d}
      fill="none"
      stroke="currentColor"
      strokeWidth={1.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </SvgIcon>
)

const card = 'M4 1h56a3 3 0 0 1 3 3v32a3 3 0 0 1-3 3H4a3 3 0 0 1-3-3V4a3 3 0 0 1 3-3z'

export const IdFrontDrawing = drawing(
  '0 0 64 40',
  200,
  `${card}M13.5 15a4.5 4.5 0 1 0 9 0 4.5 4.5 0 1 0-9 0M9 31c0-5 4-7.500 9-7.500s9 2.500 9 7.500zM35 12h20M35 19h20M35 26h12`,
)
export const IdBackDrawing = drawing(
  '0 0 64 40',
  200,
  `${card}M1 8h62M1 13h62M9 21v11M13 21v11M15 21v11M20 21v11M24 21v11M26 21v11M31 21v11M33 21v11M38 21v11M42 21v11M46 21v11M48 21v11M53 21v11M55 21v11`,
)
export const FaceDrawing = drawing(
  '0 0 48 48',
  140,
  'M2 12V5a3 3 0 0 1 3-3h7M36 2h7a3 3 0 0 1 3 3v7M46 36v7a3 3 0 0 1-3 3h-7M12 46H5a3 3 0 0 1-3-3v-7M13 22c0-8 5-12 11-12s11 4 11 12-5 16-11 16-11-8-11-16zM20 21h.01M28 21h.01M20 29c2 2.500 6 2.500 8 0',
)
