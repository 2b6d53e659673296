/** What a transaction does at this moment, whoever brought it there. */
export type Standing = 'waits' | 'isAlive' | 'isOver'

/** What its user has sent last from the confirmation. */
export type Sent = 'confirm' | 'cancel'

/** How that ended; undefined while it is under way. What a refusal has ended is done as well. */
export type Answer = 'done' | 'refused' | 'unknown' | undefined

/** Where a confirmation leads: it stays, or gives way to the receipt or to where its user goes after a cancel. */
export const whatFollows = (standing: Standing, sent: Sent | undefined, answer: Answer) => {
  if (answer === 'done') return sent === 'cancel' ? 'cancelled' : 'receipt'
  if (standing === 'waits') return answer ?? 'stay'
  // Why no money moves is told by the answer.
  const isExplained = !answer && (sent === 'cancel' || (sent === 'confirm' && standing === 'isOver'))
  return isExplained ? 'stay' : 'receipt'
}
