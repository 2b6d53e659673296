/** The user's name as it is printed on a card: "ANA L MORALES". */
export const nameOnCard = ([first = '', middle = '', last = '']: readonly string[]) =>
  [first, middle.slice(0, 1), last]
    .filter((part) => part !== '')
    .join(' ')
    .toUpperCase()
