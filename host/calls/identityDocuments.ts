/** Receives the documents that a user sends to get an account approved. */

import { idTypesIn } from '../../contract/idTypeOptions.ts'
import {
  longestDocumentNumber,
  maximalPictureBytes,
  plainDocumentNumber,
} from '../../contract/inputLimits.ts'
import type { Edition } from '../../editions/editions.ts'
import type { Caller, Host } from '../Host.ts'
import type { DocumentKind, SentDocument, UserRecord } from '../records/Records.ts'
import { type Mutations, signedInUser } from '../transport/graphqlCalls.ts'
import { refuse, refuseAs } from '../transport/Refusal.ts'

interface Card {
  readonly backImage: string
  readonly documentCountryIssuer: string
  readonly documentExpirationDate: string | null
  readonly documentIssueDate: string | null
  readonly documentNumber: string
  readonly frontImage: string
  readonly typeOfDocument: string
  readonly userId: number
}

interface Picture {
  readonly image: string
  readonly userId: number
}

export const identityDocumentsMutations: Mutations = {
  CreatePhotoIdentificationCardNewDetails: (sent: Card, caller) => {
    const user = signedInUser(caller, sent.userId)
    const type =
      idTypesIn(user.address.countryCode).find(({ id }) => String(id) === sent.typeOfDocument) ??
      refuseAs(['typeOfDocument'], { type: 'any.required' })
    const number = sent.documentNumber.trim()
    if (!number || number.length > longestDocumentNumber || number !== plainDocumentNumber(number))
      refuseAs(['documentNumber'], { type: 'any.required' })
    const country = sent.documentCountryIssuer
    if (!/^[A-Z]{2}$/.test(country) || (type.issuer ?? country) !== country)
      refuseAs(['documentCountryIssuer'], { type: 'any.only' })

    const dayOf = (name: 'documentExpirationDate' | 'documentIssueDate') => {
      const date = sent[name]
      if (!date && type.optional?.includes(name)) return ''
      return date && Date.parse(date) ? date.slice(0, 10) : refuseAs([name], { type: 'date.base' })
    }
    const [expires, issued] = [dayOf('documentExpirationDate'), dayOf('documentIssueDate')]
    // The user's date may be one day before or after the date in UTC.
    const dayFromNow = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString().slice(0, 10)
    if (expires && expires < dayFromNow(-1)) refuseAs(['documentExpirationDate'], { type: 'date.min' })
    if (issued > dayFromNow(1)) refuseAs(['documentIssueDate'], { type: 'date.max' })

    return keepDocument(caller, user, 'identificationCards', {
      card: { type: type.name, number, expires },
      pictures: [pictureOf('frontImage', sent.frontImage), pictureOf('backImage', sent.backImage)],
    })
  },

  CreateSignature: ({ image, userId }: Picture, caller) =>
    keepDocument(caller, signedInUser(caller, userId), 'signatures', {
      pictures: [pictureOf('image', image)],
    }),

  CreateVerificationPhoto: ({ image, userId }: Picture, caller) =>
    keepDocument(caller, signedInUser(caller, userId), 'verificationPhotos', {
      pictures: [pictureOf('image', image)],
    }),
}

/** The first bytes of JPEG and PNG files, in base64. */
const pictureStarts = ['data:image/jpeg;base64,/9j/', 'data:image/png;base64,iVBORw0KGgo']

const pictureOf = (name: 'backImage' | 'frontImage' | 'image', dataUrl: string) => {
  const bytes = (dataUrl.length - dataUrl.indexOf(',') - 1) * 0.75
  const isPicture = pictureStarts.some((start) => dataUrl.startsWith(start))
  return isPicture && bytes <= maximalPictureBytes + 2 ? dataUrl : refuse(name)
}

/** Stores a document for the reviewer. It replaces an earlier one of the same kind. */
const keepDocument = (
  { edition, host }: Caller,
  user: UserRecord,
  kind: DocumentKind,
  document: SentDocument,
) => {
  const { sentDocuments } = host.records
  const earlier = sentDocuments.get(user.id)
  // Moves the user to the end: `sentDocuments` is in the order in which users have last sent something.
  sentDocuments.delete(user.id)
  sentDocuments.set(user.id, { ...earlier, [kind]: document })
  return changeDocuments(host, edition, user, { [kind]: [{ sent: new Date().toISOString() }] })
}

const allKinds = ['identificationCards', 'signatures', 'verificationPhotos'] as const

/** Changes the list of documents that the host has received, and updates the user's open pages. */
export const changeDocuments = (
  { live, records }: Host,
  { metadata }: Edition,
  user: UserRecord,
  changes: Partial<UserRecord['documents']>,
) => {
  const documents = { ...user.documents, ...changes }
  const wanted = metadata.accountRequiresAdminApproval ? allKinds : allKinds.slice(0, 1)
  const documentsUploaded = wanted.every((kind) => documents[kind].length > 0)
  const changed = records.changeUser(user.id, { documents: { ...documents, documentsUploaded } })
  live.push(user.id, 'UserProfileUpdated', changed)
  return { documents: changed.documents }
}
