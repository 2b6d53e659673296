import type { NameIn } from './MessageId.ts'

type DocumentDate = 'documentExpirationDate' | 'documentIssueDate'

interface IdType {
  readonly id: number
  /** The NAME in its message id, "userIdType.NAME". */
  readonly name: NameIn<'userIdType'>
  /** Offered only to users who live in these countries. If missing, offered to everyone. */
  readonly countryCodes?: readonly string[]
  /** The only country that issues it. */
  readonly issuer?: string
  /** Dates that some documents of this type don't have. */
  readonly optional?: readonly DocumentDate[]
}

const philippine = { countryCodes: ['PH'], issuer: 'PH' }
const withoutEnd = { ...philippine, optional: ['documentExpirationDate'] } as const
const undated = { ...philippine, optional: ['documentExpirationDate', 'documentIssueDate'] } as const

/**
 * The identity documents that we accept. The ids are stored for good. Don't reuse 8 to 30: they belong to former types.
 */
export const idTypeOptions: readonly IdType[] = [
  { id: 1, name: 'Passport' },
  { id: 2, name: 'Drivers License' },
  { id: 3, name: 'Residence Permit' },
  { id: 4, name: 'National ID', countryCodes: ['AR', 'CN', 'MT'] },
  { id: 5, name: 'Work Permit', countryCodes: ['CA', 'GB', 'MT', 'US'] },
  { id: 6, name: 'Military/Law Enforcement ID', countryCodes: ['US'] },
  { id: 7, name: 'Consular ID (from Mexican consular offices', countryCodes: ['US'] },
  { id: 31, name: 'INE Voting Card', countryCodes: ['MX'] },
  { id: 32, name: 'Immigration Document (FM2/FM3)', countryCodes: ['MX'] },
  { id: 33, name: 'Government Issued Nat’l ID', ...withoutEnd },
  { id: 34, name: 'Unified Multi-purpose ID (UMID)', ...undated },
  { id: 35, name: 'SSS Card (Social Security System ID)', ...undated },
  { id: 36, name: 'GSIS e-Card', ...undated },
  { id: 37, name: 'Postal ID', ...philippine },
  { id: 38, name: 'PRC ID', ...philippine },
  { id: 39, name: 'Voters Id', ...undated },
  { id: 40, name: "Taxpayer's ID (TIN ID)", ...withoutEnd },
  { id: 41, name: 'Senior Citizen Card', ...withoutEnd },
  { id: 42, name: 'Disabled Person Cert/ID NCWDP', ...philippine },
  { id: 43, name: 'OFW ID', ...undated },
  { id: 44, name: 'OWWA ID (Overseas Workers)', ...philippine },
  { id: 45, name: 'Seamans Book', ...philippine },
  { id: 46, name: 'NBI Clearance', ...philippine },
  { id: 47, name: 'Police Clearance', ...philippine },
  { id: 48, name: 'Barangay Certification', ...withoutEnd },
  { id: 49, name: 'DSWD Certificate', ...withoutEnd },
  { id: 50, name: 'Govt Office/GOCC ID', ...philippine },
  { id: 51, name: 'Integrated Bar (IBP) ID', ...undated },
  { id: 52, name: 'Alien Cert of Registration', ...philippine },
  { id: 53, name: 'Employment ID', ...undated },
  { id: 54, name: 'Student ID', ...undated },
]

/** The identity documents that users in this country can choose from. */
export const idTypesIn = (countryCode: string) =>
  idTypeOptions.filter(({ countryCodes }) => !countryCodes || countryCodes.includes(countryCode))
