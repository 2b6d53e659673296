import { adultAge, earliestYear } from '../../contract/terms.ts'
import { refuseAs } from './Refusal.ts'

/** Birthdays are sent as noon in UTC. In the earliest time zone (UTC+14) the same day begins 26 hours before that. */
const dayBeforeNoon = 26 * 3_600_000

/** Refuses a birthday if the person is not an adult yet, or would be too old. `path` is the path of the field. */
export const refuseBirthDate = (date: Date, ...path: readonly string[]) => {
  if (!(date.getUTCFullYear() >= earliestYear)) refuseAs(path, { type: 'date.base' })
  const grownUp = new Date(date)
  grownUp.setUTCFullYear(grownUp.getUTCFullYear() + adultAge)
  if (grownUp.getTime() > Date.now() + dayBeforeNoon) refuseAs(path, { type: 'date.max' })
}
