import Avatar from '@mui/material/Avatar'
import { IconDisc } from '../ui/controls/IconDisc'
import { BillsIcon } from '../ui/controls/icons'

interface Props {
  readonly name: string
  readonly serviceID: number | undefined
}

/** White text can be read on each. */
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

/** A company's mark: always the same colour and shape, and nothing to load. */
export const BillerPicture = ({ name, serviceID }: Props) =>
  serviceID === undefined ? (
    <IconDisc>
      <BillsIcon />
    </IconDisc>
  ) : (
    <Avatar
      style={{
        backgroundColor: colours[serviceID % colours.length],
        backgroundImage: shapes[serviceID % shapes.length],
      }}
      sx={{ width: 44, height: 44, color: 'common.white', fontSize: 16, fontWeight: 800 }}
    >
      {initialsOf(name)}
    </Avatar>
  )
