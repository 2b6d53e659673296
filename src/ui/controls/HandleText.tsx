import { PhoneNumber } from './PhoneNumber'

interface Props {
  /** As the host keeps it: a number has its calling code. */
  readonly handle: string
}

/** An e-mail address or a phone number, as people write it. */
export const HandleText = ({ handle }: Props) =>
  handle.includes('@') ? handle : <PhoneNumber phone={`+${handle}`} />
