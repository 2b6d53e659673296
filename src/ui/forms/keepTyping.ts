type Field = HTMLInputElement | HTMLTextAreaElement

/** Leaves out check boxes, and the fields for e-mail addresses, whose caret no script can read. */
const isText = (target: EventTarget | null): target is Field =>
  typeof (target as Field | null)?.selectionEnd === 'number'

/**
 * Keeps the caret and the undo in all fields that rewrite what is typed, such as those that leave out letters. Where a
 * script has changed the text, the browser puts the caret at its end, and its own undo does nothing or mixes up texts.
 */
export const keepTyping = () => {
  /** The texts that each field has shown, the present one last. */
  const histories = new WeakMap<Field, { texts: string[]; isRewritten: boolean }>()

  const historyOf = (field: Field) => {
    const known = histories.get(field)
    if (known?.texts.at(-1) === field.value) return known
    // Undo doesn't go back behind a change that the user hasn't made, such as a message that was sent.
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
      // A phone number may have been pasted into two fields at once. Undone in one of them, it would be another number.
      if (target.type === 'tel') history.texts = [text]
      // The amount field places its caret itself.
      if (type !== 'input' || target.selectionEnd !== text.length) return
      const caret = Math.max(0, text.length - right)
      target.setSelectionRange(caret, caret)
    }
    // By then the field has handled the event and shows its new text.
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
