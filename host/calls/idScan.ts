/** Checks photos of an identity document, and reads the user's address and date of birth from them. */

import { randomUUID } from 'node:crypto'
import type { IdScanProblem } from '../../contract/IdScanProblem.ts'
import type { Mutations } from '../transport/graphqlCalls.ts'
import { refuseAs } from '../transport/Refusal.ts'

interface Scan {
  readonly image: string
  readonly backImage: string
  readonly faceImage: string
  readonly countryCode: string
  readonly scanDocumentType: string
}

const threeLetterCodes: Readonly<Record<string, string>> = { MX: 'MEX', US: 'USA' }

/** The data of an invented document. The host returns them for any pictures. */
const documentData = {
  state: 'NLE',
  city: 'MONTERREY',
  zip: '64010',
  streetAddress1: 'CALLE JACARANDA 52',
  streetAddress2: 'COLONIA CENTRO',
  yearOfBirth: '1990',
  monthOfBirth: '5',
  dayOfBirth: '14',
}

export const idScanMutations: Mutations = {
  /** Approves any three pictures, but refuses a picture that was sent twice. */
  SubmitIDScan: ({ backImage, countryCode, faceImage, image, scanDocumentType }: Scan) => {
    if (faceImage === image || faceImage === backImage)
      refuseAs(['faceImage'], { message: 'Face Image Not Detected' satisfies IdScanProblem })
    if (scanDocumentType !== 'passport' && backImage === image)
      refuseAs(['backImage'], { message: 'Barcode Not Detected' satisfies IdScanProblem })
    return {
      result: {
        result: 'capture.completed',
        decision: 'result.scan.capture.id.approved',
        queryID: randomUUID(),
        data: { country: threeLetterCodes[countryCode] ?? countryCode, ...documentData },
      },
    }
  },
}
