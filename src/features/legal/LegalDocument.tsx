import { createElement, Fragment, type MouseEvent, type ReactNode, useContext, useEffect } from 'react'
import { MetadataContext, UserContext } from '../../core/contexts/contexts'
import { LinkText } from '../../ui/controls/LinkText'
import { DocumentTable, DocumentText } from '../../ui/layout/DocumentText'
import { newHistoryEntry } from '../../ui/pages/historyEntry'
import type { Path } from '../../ui/pages/Path'
import type { LegalElement, LegalNode, LegalText } from './LegalText'
import { legalBrandValue } from './legalBrandValue'
import { personalValues } from './personalValues'

/** Shows a text with the names and contacts of the current edition. */
export function LegalDocument({ blocks, brandLanguage, locale }: LegalText) {
  const { appSettings } = useContext(MetadataContext)
  const personal: Readonly<Record<string, string>> = personalValues(useContext(UserContext), locale) ?? {}
  // The page's own title is above the title of the text, so the headings of such a text are one level lower.
  const isTitled = blocks.some((block) => typeof block === 'object' && block.tag === 'h1')
  const levelOf = ({ level, role, tag }: LegalElement) => {
    const own = level ?? (role ? 0 : Number(/^h(\d)$/.exec(tag)?.[1] ?? 0))
    return own ? own + Number(isTitled) : undefined
  }

  /** Leaves out the full stop after a value that already ends with one, such as "Inc.". */
  const fill = (text: string) =>
    text.replace(/\{\{(\w+)( upper)?\}\}(\.?)/g, (_, key: string, isUpper = '', stop = '') => {
      const value = personal[key] ?? legalBrandValue(appSettings, brandLanguage, key)
      return (isUpper ? value.toLocaleUpperCase(locale) : value) + (value.endsWith('.') ? '' : stop)
    })

  const drawAll = (nodes: readonly LegalNode[] = [], isNested = false) =>
    nodes.map((node, index) => (
      // A document never changes while it is shown.
      // biome-ignore lint/suspicious/noArrayIndexKey: see above
      <Fragment key={index}>{typeof node === 'string' ? fill(node) : draw(node, isNested)}</Fragment>
    ))

  const draw = (element: LegalElement, isNested: boolean): ReactNode => {
    const { alt, children, colSpan, href, id, label = '', level, role, src, start, tag } = element
    if (tag === 'br') return <br />
    if (tag === 'img') return <img alt={alt} src={src} />
    if (tag === 'a')
      return href === undefined ? createElement('a', { id }) : drawLink(fill(href), drawAll(children), id)
    if (tag !== 'table')
      return createElement(
        tag,
        { colSpan, role: level ? 'heading' : role, start, 'aria-level': levelOf(element) },
        drawAll(children, isNested || tag === 'tr'),
      )
    if (isNested) return <table>{drawAll(children, true)}</table>
    return <DocumentTable label={fill(label)}>{drawAll(children)}</DocumentTable>
  }

  const drawLink = (href: string, text: ReactNode, id?: string) => {
    if (href.startsWith('/')) return <LinkText to={href as Path}>{text}</LinkText>
    return (
      <LinkText href={href} id={id} onClick={href.startsWith('#') ? scrollThere : undefined}>
        {text}
      </LinkText>
    )
  }

  // A link from another page may point to a clause.
  useEffect(() => {
    const place = placeOf(location.hash)
    if (place) goTo(place)
  }, [])

  return <DocumentText lang={locale}>{drawAll(blocks)}</DocumentText>
}

/** Keeps the URL, because it stands for the page and not for a place on it. Back returns to the link. */
const scrollThere = (event: MouseEvent<HTMLAnchorElement>) => {
  event.preventDefault()
  const place = placeOf(event.currentTarget.hash)
  if (!place) return
  history.pushState({ ...history.state, ...newHistoryEntry() }, '')
  goTo(place)
}

const placeOf = (hash: string) => document.getElementById(hash.slice(1))

const goTo = (place: HTMLElement) => {
  // The keyboard and screen readers continue from there too.
  if (!place.matches('[href]')) place.tabIndex = -1
  place.focus()
  place.scrollIntoView()
}
