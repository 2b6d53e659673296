import { adultAge, earliestYear } from '../../contract/terms.ts'
import { refuseAs } from './Refusal.ts'

/** A birthday comes as its noon in UTC. In the first time zones (UTC+14) the day begins 26 hours earlier. */
const dayBeforeNoon = 26 * 3_600_000

/** Refuses, under the field's path, the birthday of whoever is no adult or can't be alive. */
export const refuseBirthDate = (date: Date, ...path: readonly string[]) => {
  if (!(date.getUTCFullYear() >= earliestYear)) refuseAs(path, { type: 'date.base' })
  const grownUp = new Date(date)
  grownUp.setUTCFullYear(grownUp.getUTCFullYear() + adultAge)
  if (grownUp.getTime() > Date.now() + dayBeforeNoon) refuseAs(path, { type: 'date.max' })
}
