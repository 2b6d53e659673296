import {
  type ReactNode,
  startTransition,
  use,
  useContext,
  useDeferredValue,
  useEffect,
  useMemo,
  useState,
} from 'react'
import { languageOf } from '../../../contract/languages'
import { MetadataContext } from '../../core/contexts/contexts'
import { useToday } from '../formats/useToday'
import { editionMessages } from './editionMessages'
import { textFormat, textsOf } from './loadTexts'
import { MessagesContext } from './MessagesContext'

const none = {}

interface Props {
  readonly children: ReactNode
  readonly locale: string
  /** The user's country. It decides how amounts and dates are written if the locale has no region. */
  readonly countryCode?: string
  /** Signed-in users see pages that need all texts. */
  readonly isSignedIn?: boolean
}

/**
 * Provides the texts of a locale to its children. The first page needs few texts, and doesn't wait for the others. When
 * the locale changes, the screen stays as it is until the new texts are loaded.
 */
export function MessagesProvider({ children, countryCode, isSignedIn = false, locale }: Props) {
  const metadata = useContext(MetadataContext)
  const shownLocale = useDeferredValue(locale)
  const language = languageOf(shownLocale)

  const [wantsAll, setWantsAll] = useState(isSignedIn)
  useEffect(() => startTransition(() => setWantsAll(true)), [])
  const startTexts = use(textsOf('start', language))
  // Starts loading both before it waits for the first one.
  const coming = wantsAll && { texts: textsOf('app', language), format: textFormat() }
  const appTexts = coming ? use(coming.texts) : none
  const Format = coming ? use(coming.format) : undefined

  const today = useToday()
  // biome-ignore lint/correctness/useExhaustiveDependencies: another day or time zone changes all dates on the screen
  const messages = useMemo(
    () =>
      editionMessages(metadata, {
        locale: shownLocale,
        countryCode,
        texts: { ...startTexts, ...appTexts },
        isComplete: appTexts !== none,
        Format,
      }),
    [Format, appTexts, countryCode, metadata, shownLocale, startTexts, today],
  )
  return <MessagesContext value={messages}>{children}</MessagesContext>
}
