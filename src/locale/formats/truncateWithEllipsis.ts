/** Cuts between whole characters: half an emoji would be a box. */
export const truncateWithEllipsis = (text: string, maxLength: number) => {
  const characters = [...text]
  return characters.length > maxLength ? `${characters.slice(0, maxLength).join('')}...` : text
}
