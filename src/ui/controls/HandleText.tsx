import { PhoneNumber } from './PhoneNumber'

/** An e-mail address or a phone number, as people write it. */
export const HandleText = ({ handle }: { readonly handle: string }) =>
  handle.includes('@') ? handle : <PhoneNumber phone={handle} />
