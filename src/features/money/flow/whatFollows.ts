/** The current state of the transaction, whichever window or call has caused it. */
export type Standing = 'waits' | 'isAlive' | 'isOver'

/** What the user has last sent from the confirmation. */
export type Sent = 'confirm' | 'cancel'

/** How that call ended, or undefined while it is running. A refusal that has ended the transaction counts as `done`. */
export type Answer = 'done' | 'refused' | 'unknown' | undefined

/** Decides what the confirmation does: stay, open the receipt, or go on after a cancellation. */
export const whatFollows = (standing: Standing, sent: Sent | undefined, answer: Answer) => {
  if (answer === 'done') return sent === 'cancel' ? 'cancelled' : 'receipt'
  if (standing === 'waits') return answer ?? 'stay'
  // Waits for the answer, which says why no money moves.
  const isExplained = !answer && (sent === 'cancel' || (sent === 'confirm' && standing === 'isOver'))
  return isExplained ? 'stay' : 'receipt'
}
