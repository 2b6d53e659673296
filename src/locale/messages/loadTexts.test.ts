import { expect, test } from 'vitest'
import { languageOf } from '../../../contract/languages'
import { textsOf } from './loadTexts'

test.each([
  { locale: 'fr', question: 'Mot de passe oublié\u202f? {resetPassword}', address: 'Adresse e-mail' },
  { locale: 'fr-BE', question: 'Mot de passe oublié\u202f? {resetPassword}', address: 'Adresse e-mail' },
  { locale: 'fr-CA', question: 'Mot de passe oublié? {resetPassword}', address: 'Adresse courriel' },
  { locale: 'en-CA', question: 'Forgot your password? {resetPassword}', address: 'Email Address' },
])('the texts for $locale have the usual words and spaces', async ({ address, locale, question }) => {
  const texts = await textsOf('start', languageOf(locale))
  expect(texts['global.Forgot_your_password__Reset_password']).toBe(question)
  expect(texts['global.Email_Address']).toBe(address)
})
