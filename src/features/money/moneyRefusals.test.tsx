import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { Router } from 'wouter'
import { TRANS_SUB_TYPE } from '../../../contract/enumerations'
import { languages } from '../../../contract/languages'
import { moneyRefusals } from '../../../contract/moneyRefusals'
import { oneKeyError } from '../../../contract/ValidatedError'
import { editions } from '../../../editions/editions'
import { editionMessages } from '../../locale/messages/editionMessages'
import { textFormat, textsOf } from '../../locale/messages/loadTexts'
import { MessagesContext } from '../../locale/messages/MessagesContext'
import { useErrorText } from '../../ui/forms/useErrorText'
import { isDisallowed } from './recipient/TransferDisallowedDialog'

interface Refusal {
  readonly form: string
  readonly errorKey: string
}

function RefusalText({ errorKey, form }: Refusal) {
  const textOf = useErrorText(form, { subType: TRANS_SUB_TYPE.ACH })
  return oneKeyError(errorKey).details.map((details) => <span key={errorKey}>{textOf(details)}</span>)
}

test.each(languages)('each refusal of a money call has its own text in %s', async (locale) => {
  const texts = { ...(await textsOf('start', locale)), ...(await textsOf('app', locale)) }
  const Format = await textFormat()
  const told = editions.flatMap(({ metadata }) => {
    const messages = editionMessages(metadata, { Format, locale, texts })
    const textOf = (refusal: Refusal) =>
      renderToStaticMarkup(
        <Router ssrPath="/">
          <MessagesContext value={messages}>
            <RefusalText {...refusal} />
          </MessagesContext>
        </Router>,
      )
        // A link is rendered with its styles.
        .replace(/<style.*?<\/style>/g, '')
    const unknown = textOf({ form: '', errorKey: 'serverError' })
    return Object.entries(moneyRefusals).flatMap(([form, calls]) =>
      [...new Set(Object.values(calls).flat())]
        // These have a dialog instead of a text.
        .filter((errorKey) => !isDisallowed(errorKey))
        .map((errorKey) => ({ form, errorKey, text: textOf({ form, errorKey }), unknown })),
    )
  })
  const wordless = told.filter(
    ({ text, unknown }) =>
      text.includes('<span></span>') || text === unknown || /[{}]|[A-Z]_[A-Z]/.test(text),
  )
  expect(wordless).toEqual([])
})
