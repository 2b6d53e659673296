import type { SubmitIDScan } from '../../../../contract/generated/documents'
import type { ValidatedError } from '../../../../contract/ValidatedError'
import type { AddressesByCountry } from '../../../ui/addresses/addressFields'
import { valuesOfBirthCountry } from '../kyc/birthplace'
import type { KycAnswers } from '../kyc/KycAnswers'
import { ID_SCAN_STATUS, type IdScan } from './IdScan'

type ScanResult = NonNullable<NonNullable<SubmitIDScan['SubmitIDScan']>['result']>
type ScanData = Partial<NonNullable<ScanResult['data']>>

export interface IdScanAnswer {
  readonly error: ValidatedError | null
  readonly result:
    | (Pick<ScanResult, 'result'> & Partial<Omit<ScanResult, 'data'>> & { readonly data?: ScanData | null })
    | null
}

/** The values of the surrounding form that the scan reads and fills in. */
export interface IdScanValues
  extends Pick<
    KycAnswers,
    'cityOfBirth' | 'countryOfBirth' | 'dateOfBirth' | 'nationality' | 'stateOfBirth'
  > {
  readonly countryCode: string
  readonly addressByCountry: AddressesByCountry
  readonly idScan: IdScan
}

const countryCodes: Readonly<Record<string, string>> = { MEX: 'MX', USA: 'US' }

const titleCase = (text: unknown) =>
  String(text ?? '')
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase())
    .join(' ')

const birthDateOf = ({ dayOfBirth, monthOfBirth, yearOfBirth }: ScanData) => {
  const [year, month, day] = [yearOfBirth, monthOfBirth, dayOfBirth].map((part) => Number(part ?? 0))
  if (!year || !day) return undefined
  return [
    String(year).padStart(4, '0'),
    ...[month || 1, day].map((part) => String(part).padStart(2, '0')),
  ].join('-')
}

/**
 * Returns the values that the form gets from the identity check's answer: the result of the scan, and the data on the
 * document.
 */
export const applyIdScanResult = (
  values: IdScanValues,
  { error, result }: IdScanAnswer,
): Partial<IdScanValues> => {
  const { countryCode, idScan } = values
  const ended = (status: IdScan['status'], changes: Partial<IdScan> = {}) => ({
    idScan: { ...idScan, queryID: result?.queryID ?? '', status, ...changes },
  })
  if (!result) {
    const errorMsg = error?.details[0]?.message ?? ''
    return ended(ID_SCAN_STATUS.IMG_ERR, { errorMsg, queryID: idScan.queryID })
  }
  if (['capture.internal.error', 'capture.image.error'].includes(result.result)) {
    return ended(ID_SCAN_STATUS.FAILURE)
  }
  if (result.result !== 'capture.completed') return ended(ID_SCAN_STATUS.NETWORK_FAILURE)
  if (result.decision === 'result.scan.capture.id.not.approved') return ended(ID_SCAN_STATUS.FAILURE)

  const data: ScanData = result.data ?? {}
  const documentCountry = countryCodes[String(data.country)] ?? String(data.country ?? '')
  // Consulates issue Mexican ID cards to people who live elsewhere.
  const isConsular = idScan.documentType === 'idCard' && [countryCode, documentCountry].includes('MX')
  if (documentCountry !== countryCode && !isConsular) return ended(ID_SCAN_STATUS.COUNTRYCODE_MISMATCH)

  const furtherLines = [2, 3, 4, 5, 6] as const
  return {
    ...ended(ID_SCAN_STATUS.SUCCESS),
    ...valuesOfBirthCountry(documentCountry, values.stateOfBirth),
    dateOfBirth: birthDateOf(data) ?? values.dateOfBirth,
    cityOfBirth: titleCase(data.city),
    nationality: documentCountry,
    addressByCountry: {
      ...values.addressByCountry,
      [countryCode]: {
        line1: titleCase(data.streetAddress1),
        line2: furtherLines
          .map((line) => titleCase(data[`streetAddress${line}`]))
          .filter(Boolean)
          .join(' '),
        locality: titleCase(data.city),
        postcode: titleCase(data.zip),
        regionCode: String(data.state ?? ''),
      },
    },
  }
}
