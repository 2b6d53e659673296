/*
 * Reads the profile form, checks it and stores the result. Each field is read from the call and
 * refused if unfit; `changeProfile` then merges the changes into the stored user and pushes the
 * new record to that user's windows. The photo lives deeper in the record than the other fields,
 * so it travels separately as `jpeg` until it is merged.
 */
import type { Profile } from '../../contract/records.ts'
import type { Host } from '../Host.ts'
import { shownUser } from '../records/clientRecords.ts'
import { addressOf } from '../records/newUser.ts'
import { refuse, refuseAs } from '../transport/Refusal.ts'
import type { SignedInCall, SignedInCalls } from '../transport/restCalls.ts'
import { sentNameOf } from '../transport/sentNameOf.ts'

const maximalPhotoSize = 1024 ** 2

type PlainFields = Omit<Profile, 'profiles'>

interface Changes extends Partial<PlainFields> {
  /** The photo as a `data:` URL. An empty text removes the photo. */
  readonly jpeg?: string
}

/** Changes the given fields, and updates all of the user's windows. */
export const changeProfile = ({ live, records }: Host, userID: number, { jpeg, ...changes }: Changes) => {
  // The empty change serves to read the current record. The pushes below compare it with the new
  // one.
  const before = records.changeUser(userID, {})
  const { local } = before.profiles
  // `undefined` keeps the photo, while an empty text overwrites it.
  const photos = { ...local.photos, ...(jpeg !== undefined && { jpeg }) }
  // `profiles` is replaced as a whole, so everything else in it and in `local` has to be copied
  // along.
  const profiles = { ...before.profiles, local: { ...local, photos } }
  const user = records.changeUser(userID, { ...changes, profiles })
  live.push(userID, 'UserProfileUpdated', user)
  if (user.currency !== before.currency) live.push(userID, 'UserCurrencyUpdated', user)
  if (photos.jpeg !== local.photos.jpeg) live.push(userID, 'UserPhotoUpdated', user)
  return user
}

export const profileCalls: SignedInCalls = {
  'GET /server/user/getReportName': ({ host, user }) => ({
    reportName: host.records.reportNames.get(user.id) ?? null,
  }),

  /** The request is a form. If it has no report name or no photo, the old one stays. */
  'POST /server/user/settings/profile': async (call) => {
    const { body, host, user } = call
    const currency = body.text('currencyCode')
    // Checks the form only: "usd" is refused, but any three capitals pass.
    if (!/^[A-Z]{3}$/.test(currency)) refuseAs(['currencyCode'], { type: 'any.only' })
    // A single locale, a list and a missing field all end up as a list: "de" becomes ["de"],
    // nothing becomes [].
    const changes: PlainFields = {
      address: sentAddress(call),
      currency,
      localesPreferred: [body.value('localesPreferred') ?? []].flat().map(String),
      name: sentNameOf(body, user.name),
    }
    // Awaited before anything is stored, so a refused photo leaves the report name and the profile
    // as they were.
    const jpeg = await sentPhoto(call)
    const reportName = body.optionalText('reportName')
    if (reportName) host.records.reportNames.set(user.id, reportName)

    const changed = changeProfile(host, user.id, { ...changes, jpeg })
    return { user: shownUser(host.records, changed, call.session.accountID) }
  },
}

const neededText = ({ body }: SignedInCall, name: string, path: readonly string[]) =>
  body.optionalText(name) || refuseAs(path, { type: 'any.required' })

const sentAddress = (call: SignedInCall) => {
  const { body, edition, user } = call
  const countryCode = neededText(call, 'address[countryCode]', ['address', 'countryCode'])
  const isServed = edition.metadata.appCountries.includes(countryCode)
  // A user whose stored country isn't served can keep it and still save other changes, but nobody
  // can move to such a country.
  if (!isServed && countryCode !== user.address.countryCode) {
    refuseAs(['address', 'countryCode'], { type: 'any.only' })
  }
  return addressOf({
    countryCode,
    line1: neededText(call, 'address[line1]', ['address', 'line1']),
    line2: body.optionalText('address[line2]'),
    locality: body.optionalText('address[locality]'),
    postcode: body.optionalText('address[postcode]'),
    region: body.optionalText('address[regionCode]'),
  })
}

/** The new photo as a `data:` URL, or the old one if it stays. */
const sentPhoto = async ({ body, user }: SignedInCall) => {
  const file = body.value('photo')
  // `photoDelete` counts only if no file is sent; a new photo wins over it.
  if (!(file instanceof Blob)) return body.flag('photoDelete') ? '' : user.profiles.local.photos.jpeg
  const bytes = Buffer.from(await file.arrayBuffer())
  const isJpeg = bytes[0] === 0xff && bytes[1] === 0xd8
  // The limit applies to the raw bytes: 1,048,576 pass, one more is refused. The base64 text that
  // gets stored is about a third longer. An empty file fails the check of its first two bytes.
  if (!isJpeg || bytes.length > maximalPhotoSize) refuse('photo')
  return `data:image/jpeg;base64,${bytes.toString('base64')}`
}
