const fields = [
  'input:not([type=hidden], [type=submit], [type=checkbox], [type=radio])',
  'input[type=radio]:checked',
  'textarea:not([aria-hidden])',
  'select',
  '[role=combobox]',
  '[role=spinbutton]',
]
const firstField = fields.map((field) => `form ${field}:not(:disabled, [aria-disabled=true])`).join()

/**
 * Puts the focus of a new page where the user goes on: into its first field, else on its heading, so that a screen
 * reader begins there. A field with `autoFocus` goes before the first one.
 */
export const focusOnArrival = (page: HTMLElement) => {
  const { activeElement } = document
  if (activeElement !== page && page.contains(activeElement)) return
  const field = page.querySelector<HTMLElement>(firstField)
  const target = field ?? document.querySelector<HTMLElement>('h1') ?? page
  if (!field) {
    target.tabIndex = -1
    target.style.outline = 'none'
  }
  target.focus({ preventScroll: true })
}
