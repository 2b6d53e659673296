import type { MessageId } from '../../../../contract/MessageId'

export const ID_SCAN_STATUS = {
  ID_GENERAL_INSTRUCTION: 0,
  ID_TYPE_SELECT: 1,
  ID_UPLOAD_INSTRUCTION: 2,
  ID_FRONT_UPLOAD: 3,
  ID_BACK_UPLOAD: 4,
  ID_FACE_INSTRUCTION: 5,
  ID_FACE_UPLOAD: 6,
  AWAITING_IDOLOGY_CONFIRM: 7,
  FAILURE: 8,
  NETWORK_FAILURE: 9,
  SUCCESS: 10,
  COUNTRYCODE_MISMATCH: 11,
  IMG_ERR: 12,
} as const

export const ID_SCAN_DOCUMENT_TYPES = ['driverLicense', 'idCard', 'passport'] as const

/** The state of the scan of an identity document. */
export interface IdScan {
  readonly status: (typeof ID_SCAN_STATUS)[keyof typeof ID_SCAN_STATUS]
  readonly documentCountry: string
  readonly documentType: (typeof ID_SCAN_DOCUMENT_TYPES)[number]
  /** Pictures as `data:` URLs. Empty until the user has chosen one. */
  readonly frontScan: string
  readonly backScan: string
  readonly faceScan: string
  /** The id of the text that says what is wrong with the current picture. */
  readonly imgError: MessageId | ''
  /** The message of the identity check if it couldn't read the pictures. */
  readonly errorMsg: string
  /** The id of the identity check. */
  readonly queryID: string
  /** The `requestID` of the call that sent the pictures, until it is answered. */
  readonly unansweredID: string
}

export const newIdScan = (countryCode: string): IdScan => ({
  status: ID_SCAN_STATUS.ID_GENERAL_INSTRUCTION,
  documentCountry: countryCode,
  documentType: countryCode === 'US' ? 'driverLicense' : 'idCard',
  frontScan: '',
  backScan: '',
  faceScan: '',
  imgError: '',
  errorMsg: '',
  queryID: '',
  unansweredID: '',
})
