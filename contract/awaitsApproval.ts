import type { User } from './generated/schema.ts'
import type { EditionMetadata } from './pageConfig.ts'

type Edition = Pick<EditionMetadata, 'accountRequiresAdminApproval'>

/** Whether somebody must look at a new account before its money may move. */
export const needsApproval = (countryCode: string, { accountRequiresAdminApproval }: Edition) =>
  accountRequiresAdminApproval || countryCode === 'MX'

export const awaitsApproval = (
  { address, userApproved }: Pick<User, 'address' | 'userApproved'>,
  edition: Edition,
) => !userApproved && needsApproval(address.countryCode, edition)
