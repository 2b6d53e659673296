import type { User } from '../../../../contract/records'

const joined = (parts: readonly string[], mark: string) => parts.filter(Boolean).join(mark)

/** The lines of a US address, as on an envelope. The second line may be empty. */
export const addressLines = ({ line1, line2, locality, postcode, region }: User['address']) => [
  line1,
  line2,
  joined([locality, joined([region, postcode], ' ')], ', '),
]
