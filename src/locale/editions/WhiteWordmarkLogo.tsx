import type { CSSProperties } from 'react'
import { wordmark } from '../../../editions/tolvana/wordmark'
import { VectorPicture } from '../../../editions/VectorPicture'

export const WhiteWordmarkLogo = ({ style }: { style?: CSSProperties }) => (
  <VectorPicture picture={wordmark} fill="#FFFFFF" style={style} />
)
