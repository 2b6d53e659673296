import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import type { App } from './startApp'

const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8')

/** Matches texts with a missing value or without a translation. */
const unfinished = /[{}]|\bundefined\b|\bNaN\b|\[object|\b(global|constants|countries|address)\.\w/

interface Axe {
  run(): Promise<{ violations: { id: string; impact: string; nodes: { html: string }[] }[] }>
}

/** Texts and controls that stick out of the screen, and texts that are cut off. Runs in the page. */
const misfits = () => {
  const isScrolled = (element: Element | null): boolean =>
    element !== null &&
    element !== document.documentElement &&
    (/auto|scroll/.test(getComputedStyle(element).overflowX) || isScrolled(element.parentElement))
  return [...document.body.querySelectorAll<HTMLElement>('*')]
    .filter((element) => {
      const hasText = [...element.childNodes].some(
        (node) => node.nodeType === Node.TEXT_NODE && node.nodeValue?.trim(),
      )
      if (!hasText && !element.matches('a, button, input, textarea')) return false
      if (
        !element.checkVisibility({ opacityProperty: true, visibilityProperty: true }) ||
        element.clientWidth === 1
      )
        return false
      const { left, right } = element.getBoundingClientRect()
      const isCut =
        hasText &&
        element.scrollWidth > element.clientWidth + 1 &&
        getComputedStyle(element).overflowX === 'hidden'
      return isCut || ((right > innerWidth + 1 || left < -1) && !isScrolled(element))
    })
    .map(({ outerHTML }) => `does not fit: ${outerHTML.slice(0, 300)}`)
}

/** Words that break when text has twice its size, although they would fit on a line of a card. Runs in the page. */
const brokenWords = () => {
  const { style } = document.documentElement
  style.fontSize = '200%'
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
  const broken: string[] = []
  while (texts.nextNode()) {
    const text = texts.currentNode as Text
    for (const { 0: word, index } of text.data.matchAll(/[^\s\u200b-]+/g)) {
      const range = document.createRange()
      range.setStart(text, index)
      range.setEnd(text, index + word.length)
      const pieces = [...range.getClientRects()].filter(({ width }) => width > 0)
      const width = pieces.reduce((sum, piece) => sum + piece.width, 0)
      if (pieces.some(({ top }) => top !== pieces[0]?.top) && width < innerWidth - 72) broken.push(word)
    }
  }
  style.fontSize = ''
  return broken.map((word) => `is broken in large text: ${word}`)
}

/** Ids of more than one element. Labels and scripts find only the first. Runs in the page. */
const repeatedIds = () => {
  const ids = [...document.querySelectorAll('[id]')].map(({ id }) => id)
  return ids.filter((id, index) => ids.indexOf(id) !== index).map((id) => `has the id twice: ${id}`)
}

/** Unfinished texts, content that doesn't fit the page, repeated ids, and accessibility faults. */
export const faultsOf = async ({ page }: Pick<App, 'page'>) => {
  const text = await page.locator('body').innerText()
  // Axe is large, so it is added only once each time the page loads.
  if (!(await page.evaluate(() => 'axe' in globalThis))) await page.evaluate(axe)
  const violations = await page.evaluate(async () => {
    const { violations } = await (globalThis as unknown as { axe: Axe }).axe.run()
    return violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .map(({ id, nodes }) => `${id}: ${nodes[0]?.html}`)
  })
  return [
    ...text.split('\n').filter((line) => unfinished.test(line)),
    ...(await page.evaluate(misfits)),
    ...(await page.evaluate(brokenWords)),
    ...(await page.evaluate(repeatedIds)),
    ...violations,
  ]
}
