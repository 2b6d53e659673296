/**
 * The font size of a large amount. If the amount is too long for its container (`containerType: 'inline-size'`), it gets
 * smaller. With "MX$" or "MXN", its characters are 0.63 em wide on average, which is the most.
 */
export const amountSize = (text: string, largest = 56) =>
  `min(${largest}px, ${100 / (0.63 * text.length)}cqi)`
