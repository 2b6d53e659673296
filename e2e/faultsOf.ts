import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import type { App } from './startApp'

const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8')

/** Signs of a text that nobody filled in or that has no translation. */
export const unfinished = /[{}]|\bundefined\b|\bNaN\b|\[object|\b(global|constants|countries|address)\.\w/

interface Axe {
  run(): Promise<{ violations: { id: string; impact: string; nodes: { html: string }[] }[] }>
}

/** What is unfinished on the page, and what keeps people with a disability from using it. */
export const faultsOf = async ({ page }: Pick<App, 'page'>) => {
  const text = await page.locator('body').innerText()
  // It is large, and stays until the page is loaded anew.
  if (!(await page.evaluate(() => 'axe' in globalThis))) await page.evaluate(axe)
  const violations = await page.evaluate(async () => {
    const { violations } = await (globalThis as unknown as { axe: Axe }).axe.run()
    return violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .map(({ id, nodes }) => `${id}: ${nodes[0]?.html}`)
  })
  return [...text.split('\n').filter((line) => unfinished.test(line)), ...violations]
}
