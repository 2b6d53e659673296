import type { EditionMetadata } from './pageConfig.ts'

/** Whether an administrator must approve a new account before its money can move. */
export const needsApproval = (
  countryCode: string,
  { accountRequiresAdminApproval }: Pick<EditionMetadata, 'accountRequiresAdminApproval'>,
) => accountRequiresAdminApproval || countryCode === 'MX'
