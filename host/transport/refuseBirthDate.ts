import { adultAge, earliestYear } from '../../contract/terms.ts'
import { refuseAs } from './Refusal.ts'

/** Refuses, under the field's path, the birthday of whoever is no adult or can't be alive. */
export const refuseBirthDate = (date: Date, ...path: readonly string[]) => {
  if (!(date.getUTCFullYear() >= earliestYear)) refuseAs(path, { type: 'date.base' })
  const grownUp = new Date(date)
  grownUp.setUTCFullYear(grownUp.getUTCFullYear() + adultAge)
  if (grownUp.getTime() > Date.now() + 86_400_000) refuseAs(path, { type: 'date.max' })
}
