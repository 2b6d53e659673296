type Field = HTMLInputElement | HTMLTextAreaElement

/** False for check boxes, and for e-mail fields, whose caret a script can't read. */
const isText = (target: EventTarget | null): target is Field =>
  typeof (target as Field | null)?.selectionEnd === 'number'

/**
 * Keeps the caret and the undo in all fields that change what is typed, such as those that remove letters. After a
 * script has changed the text, the browser puts the caret at the end, and its own undo does nothing or mixes up texts.
 */
export const keepTyping = () => {
  /** The texts that each field has shown. The last one is the current text. */
  const histories = new WeakMap<Field, { texts: string[]; isRewritten: boolean }>()

  const historyOf = (field: Field) => {
    const known = histories.get(field)
    if (known?.texts.at(-1) === field.value) return known
    // Undo must not go back beyond a change that the user hasn't made, such as an emptied field after a message was
    // sent.
    const history = { texts: [field.value], isRewritten: known !== undefined }
    histories.set(field, history)
    return history
  }

  for (const type of ['focusin', 'beforeinput']) {
    document.addEventListener(type, ({ target }) => {
      if (isText(target)) historyOf(target)
    })
  }

  const handleEdit = (event: Event) => {
    const { target, type } = event
    if (!isText(target)) return
    const history = histories.get(target) ?? historyOf(target)
    const { value } = target
    const right = value.length - (target.selectionEnd ?? 0)

    const handleRendered = () => {
      const { texts } = history
      const text = target.value
      if ((event as InputEvent).inputType === 'historyUndo') texts.length = texts.lastIndexOf(text) + 1
      if (text !== texts.at(-1)) texts.push(text)
      if (text === value) return
      history.isRewritten = true
      // The amount field sets the caret itself.
      if (type !== 'input' || target.selectionEnd !== text.length) return
      const caret = Math.max(0, text.length - right)
      target.setSelectionRange(caret, caret)
    }
    // Runs when the field has handled the event and shows its new text.
    document.addEventListener(type, handleRendered, { once: true })
  }
  for (const type of ['input', 'paste', 'drop']) document.addEventListener(type, handleEdit, true)

  document.addEventListener('keydown', (event) => {
    const { ctrlKey, key, metaKey, shiftKey, target } = event
    if (key.toLowerCase() !== 'z' || !(ctrlKey || metaKey) || shiftKey || !isText(target)) return
    const { isRewritten, texts } = historyOf(target)
    if (!isRewritten) return
    event.preventDefault()
    const last = texts.at(-2)
    if (last === undefined) return
    target.setRangeText(last, 0, target.value.length, 'end')
    target.dispatchEvent(new InputEvent('input', { bubbles: true, inputType: 'historyUndo' }))
  })
}
