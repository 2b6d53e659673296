/** For the workers that draw pictures: answers each message with what `draw` returns. */
export const answerWith = <Message>(draw: (message: Message) => Promise<unknown>) =>
  addEventListener('message', ({ data }: MessageEvent<Message>) =>
    draw(data).then((answer) => postMessage(answer), reportError),
  )

/** Called by workers, because the text is so long that making it would stop a slow phone. */
export const dataUrlOf = (file: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file)
  })
