const cleaned = (text: string) => text.replace(/\W/g, '-')

/** A name that every phone's file system takes; only the last dot stays. */
export const fileNameOf = (name: string) => {
  const dot = name.lastIndexOf('.')
  return dot < 0 ? cleaned(name) : `${cleaned(name.slice(0, dot))}.${cleaned(name.slice(dot + 1))}`
}
