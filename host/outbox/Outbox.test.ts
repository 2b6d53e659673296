import { expect, test } from 'vitest'
import { editions } from '../../editions/editions.ts'
import { Outbox } from './Outbox.ts'

test.each([
  ['fr-FR', 'Bienvenue sur Tolvana\u202f!', 'adresse e-mail'],
  ['fr-CA', 'Bienvenue sur Tolvana!', 'adresse courriel'],
  ['de-DE', 'Welcome to Tolvana!', 'email address'],
])('an e-mail to a user with the locale %s says "%s" and "%s"', (locale, welcome, address) => {
  const outbox = new Outbox()
  const [edition] = editions
  if (!edition) throw new Error('No edition')
  outbox.email({ edition, to: 'ana@example.com', locales: [locale, 'en'] }, 'User_Verify_Email_Sign_Up', {
    link: 'https://tolvana.example',
  })
  const [sent] = outbox.messages()
  expect(sent?.body).toContain(welcome)
  expect(sent?.body).toContain(address)
})

test.each([
  ['en', 'US', '$12.50', 'MX$20.00'],
  ['en', 'MX', 'US$12.50', 'MX$20.00'],
  ['es', 'US', '$12.50', 'MXN 20.00'],
  ['es', 'MX', 'USD 12.50', '$20.00'],
  ['fr', 'US', '12,50 $US', '20,00 $MX'],
  ['fr-CA', 'CA', '12,50 $ US', '20,00 MXN'],
  ['tl', 'PH', '$12.50', 'MX$20.00'],
])('an e-mail in the language %s to the country %s says %s and %s', (locale, countryCode, dollars, pesos) => {
  const outbox = new Outbox()
  const [edition] = editions
  if (!edition) throw new Error('No edition')
  const text = (cents: number, currencyCode: string) => {
    const addressee = { edition, to: 'ana@example.com', locales: [locale], countryCode }
    outbox.email(addressee, 'Transfer_Sent_To', {
      amount: { cents, currencyCode },
      name: 'Ana',
      recipientName: 'Luis',
    })
    return outbox.messages()[0]?.body.replace(/\s/g, ' ')
  }
  expect(text(-1250, 'USD')).toContain(` ${dollars} `)
  expect(text(2000, 'MXN')).toContain(` ${pesos} `)
})
