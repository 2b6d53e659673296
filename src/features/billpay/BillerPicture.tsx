import Avatar from '@mui/material/Avatar'
import { IconDisc } from '../../ui/controls/IconDisc'
import { BillsIcon } from '../../ui/controls/icons'

/** White text is readable on each of these colours. */
const colours = ['#0B6E69', '#8A3FA0', '#B3401F', '#1F5FAE', '#7A5200', '#A8325A', '#3D6B1F', '#4A4FB5']
const shade = 'rgb(0 0 0 / .2)'
const shapes = [
  `linear-gradient(135deg, transparent 50%, ${shade} 50.5%)`,
  `radial-gradient(circle at 50% 115%, ${shade} 55%, transparent 56%)`,
  `radial-gradient(circle at 0 0, ${shade} 58%, transparent 59%)`,
]

const initialsOf = (name: string) => {
  const words = name.match(/[\p{L}\p{N}]+/gu) ?? []
  return words
    .filter((_, index) => index === 0 || index === words.length - 1)
    .map((word) => [...word][0]?.toLocaleUpperCase())
    .join('')
}

const numberOf = (name: string) =>
  [...name].reduce((sum, letter) => (sum * 31 + (letter.codePointAt(0) ?? 0)) % 65_521, 0)

/**
 * A company's initials on a coloured shape. The colour and shape depend only on the name, and no picture has to be
 * loaded.
 */
export function BillerMark({ name }: { readonly name: string }) {
  const number = numberOf(name)
  return (
    <Avatar
      style={{
        backgroundColor: colours[number % colours.length],
        backgroundImage: shapes[number % shapes.length],
      }}
      sx={{ width: 44, height: 44, color: 'common.white', fontSize: 16, fontWeight: 800 }}
    >
      {initialsOf(name)}
    </Avatar>
  )
}

interface Props {
  readonly name: string
  /** Undefined for companies that are not in the catalogue. They have a general icon instead of a mark. */
  readonly serviceID: number | undefined
}

export const BillerPicture = ({ name, serviceID }: Props) =>
  serviceID === undefined ? (
    <IconDisc>
      <BillsIcon />
    </IconDisc>
  ) : (
    <BillerMark name={name} />
  )
