const cleaned = (text: string) => text.replace(/\W/g, '-')

/** A file name that every phone accepts. Keeps only the last dot. */
export const fileNameOf = (name: string) => {
  const dot = name.lastIndexOf('.')
  return dot < 0 ? cleaned(name) : `${cleaned(name.slice(0, dot))}.${cleaned(name.slice(dot + 1))}`
}
