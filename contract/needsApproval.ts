import type { EditionMetadata } from './pageConfig.ts'

/** Whether somebody must look at a new account before its money may move. */
export const needsApproval = (
  countryCode: string,
  { accountRequiresAdminApproval }: Pick<EditionMetadata, 'accountRequiresAdminApproval'>,
) => accountRequiresAdminApproval || countryCode === 'MX'
