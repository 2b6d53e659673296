import { expect, test } from 'vitest'
import { editions } from '../../editions/editions.ts'
import { Outbox } from './Outbox.ts'

test.each([
  ['fr-FR', 'Bienvenue sur Tolvana\u202f!', 'adresse e-mail'],
  ['fr-CA', 'Bienvenue sur Tolvana!', 'adresse courriel'],
  ['de-DE', 'Welcome to Tolvana!', 'email address'],
])('a mail to a reader of %s has their words', (locale, welcome, address) => {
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
