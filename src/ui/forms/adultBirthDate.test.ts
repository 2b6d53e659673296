import { afterEach, expect, test, vi } from 'vitest'
import { refuseBirthDate } from '../../../host/transport/refuseBirthDate'
import { adultBirthDateSchema } from './fieldSchemas'
import { schemaValidator } from './schemaValidator'

const ownZone = process.env.TZ
afterEach(() => {
  vi.useRealTimers()
  if (ownZone === undefined) delete process.env.TZ
  else process.env.TZ = ownZone
})

const isAdult = (birthday: string) => !schemaValidator.validate(birthday, adultBirthDateSchema()).error

test.each(['Pacific/Kiritimati', 'Asia/Manila', 'Europe/Paris', 'America/Mexico_City', 'Pacific/Pago_Pago'])(
  'in %s, people become adults when their 18th birthday begins',
  (zone) => {
    process.env.TZ = zone
    for (const [hour, minute] of [
      [0, 1],
      [23, 59],
    ] as const) {
      vi.setSystemTime(new Date(2026, 2, 31, hour, minute))
      expect(new Date().getHours()).toBe(hour)
      // Some forms check the date itself, others the noon of that day, which the host gets.
      expect(['2008-03-31', '2008-03-31T12:00:00.000Z'].map(isAdult)).toEqual([true, true])
      expect(['2008-04-01', '2008-04-01T12:00:00.000Z'].map(isAdult)).toEqual([false, false])
      expect(() => refuseBirthDate(new Date('2008-03-31T12:00:00.000Z'))).not.toThrow()
    }
  },
)
