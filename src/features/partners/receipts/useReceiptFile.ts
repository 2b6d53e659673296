import { useContext, useState } from 'react'
import type { MessageId } from '../../../../contract/MessageId'
import type { AccountTransaction, User } from '../../../../contract/records'
import type { UserInfo } from '../../../../contract/UserInfo'
import { CaptureErrorContext, MetadataContext } from '../../../core/contexts/contexts'
import { nativeOpenBlob } from '../../../core/device/nativeOpenBlob'
import { isFileGone, offerReload } from '../../../core/services/deletedFiles'
import { outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'
import { negotiateLocale } from '../../../locale/locales/negotiateLocale'
import { getLocales } from '../../../locale/messages/getLocales'
import { useLocale } from '../../../locale/messages/MessagesContext'
import { VisitContext } from '../../../ui/pages/VisitContext'
import { partnerReferenceOf, partnerResponseOf } from '../../accounts/receipt/partnerTexts'

const serverErrorText = 'global.validation.default.serverError.any.invalid'
const outdatedText = 'global.validation.default.outdated.any.invalid'

/** Without the number of the transfer and the names of the people, the counter doesn't pay out the money. */
const isReadable = (transaction: AccountTransaction) =>
  partnerResponseOf(transaction).mtcn !== '' && Object.values(partnerReferenceOf(transaction)).some(Boolean)

/** Creates the receipt at the first press. Later presses open the same file. */
export function useReceiptFile(transaction: AccountTransaction, user: User) {
  const captureError = useContext(CaptureErrorContext)
  const metadata = useContext(MetadataContext)
  const visit = useContext(VisitContext)
  const locale = useLocale()
  const [file, setFile] = useState<Blob>()
  const [isBusy, setBusy] = useState(false)
  const [errorText, setErrorText] = useState<MessageId>()

  const draw = async () => {
    if (!isReadable(transaction)) return undefined
    const answer = await outcomeOf<UserInfo>(request.get('/server/user/userInfo'))
    if (answer.kind !== 'done') return undefined
    const { address, localesPreferred } = user
    const readersLocale = localesPreferred.length > 0 ? negotiateLocale({ localesPreferred }) : locale
    const [{ pdf }, { receiptDocument }, messages] = await Promise.all([
      import('@react-pdf/renderer'),
      import('./receiptDocument'),
      getLocales(metadata, readersLocale, address.countryCode),
    ])
    const source = { messages, transaction, user, userInfo: answer.value }
    return pdf(await receiptDocument(source)).toBlob()
  }

  const open = async () => {
    if (isBusy) return
    setBusy(true)
    setErrorText(undefined)
    try {
      const drawn = file ?? (await draw())
      setFile(drawn)
      if (!drawn) setErrorText(serverErrorText)
      else if (!visit.isLeft) await nativeOpenBlob(drawn, `receipt-${transaction.id}.pdf`)
    } catch (error) {
      const hasNoApp = (error as { noAppToOpenWith?: boolean }).noAppToOpenWith
      if (!hasNoApp) captureError(error)
      const isGone = isFileGone(error)
      if (isGone) offerReload()
      const failureText = isGone ? outdatedText : serverErrorText
      setErrorText(hasNoApp ? 'global.Your_device_cannot_open_filetype' : failureText)
    }
    setBusy(false)
  }
  return { errorText, isBusy, open }
}
