/** Never cuts a character in half: half an emoji would be shown as a box. */
export const truncateWithEllipsis = (text: string, maxLength: number) => {
  const characters = [...text]
  return characters.length > maxLength ? `${characters.slice(0, maxLength).join('')}...` : text
}
