import { expect, test } from 'vitest'
import { home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()
const submitTicket = 'POST /server/user/tickets'

test('a help ticket reaches customer support once and unchanged, although its answer is lost', async () => {
  const app = await startApp({ user: 'ana' })
  const { page } = app
  await app.press('Menu')
  await page.getByRole('link', { name: 'Get Help' }).click()
  await page.getByRole('link', { name: 'Browse Help FAQs' }).click()
  await app.press('Send and Request Money')
  await app.press('Can I get back money I sent?')
  await app.sees('You can cancel until you confirm.')
  await page.goBack()
  await page.getByRole('link', { name: 'Submit a Help Ticket' }).click()
  await app.press('Submit')
  await app.sees('Title can not be empty')
  await app.sees('Description can not be empty')

  const ticket = { title: 'Balance <b>wrong</b>', description: 'It shows $5, and 5 < 50.\nWhy?' }
  await app.enter('Title', ticket.title)
  await app.enter('How can we help?', ticket.description)
  // The user looks something up before sending the ticket.
  await page.goBack()
  await page.getByRole('link', { name: 'Contact Us' }).waitFor()
  await page.goForward()
  await control('next', { call: submitTicket, effect: 'refuse:zendeskError' })
  await app.press('Submit')
  await app.sees('Please email support@tolvana.example instead')
  expect(await page.getByLabel('How can we help?').inputValue()).toBe(ticket.description)

  await control('next', { call: submitTicket, effect: 'drop' })
  await app.press('Submit')
  await app.sees('We got your help ticket')
  const answer = await fetch(`http://localhost:${app.host.port}/outbox.json`)
  const tickets = ((await answer.json()) as { to: string; subject: string; body: string }[]).filter(
    ({ to }) => to === 'support@tolvana.example',
  )
  expect(tickets).toHaveLength(1)
  expect(tickets[0]?.subject).toBe(ticket.title)
  expect(tickets[0]?.body).toContain(ticket.description)
})

test.each([
  {
    edition: 'tolvana',
    locale: 'es-MX',
    button: 'Contacto',
    links: ['mailto:support@tolvana.example', 'mailto:cards@tolvana.example'],
    number: 'Llámanos: +1 (800) 555-0110',
  },
  {
    edition: 'obrin',
    locale: 'fil-PH',
    button: 'Kontakin kami',
    links: ['mailto:support@obrin.example', 'tel:09175550120', 'tel:09185550121'],
    number: '0917 555 0120',
  },
] as const)(
  "a user who can't sign in to $edition finds its contacts, and Back keeps what the user typed",
  async (example) => {
    const app = await startApp({ ...example, path: '/user/sign-in' })
    const { page } = app
    await app.enter(page.locator('[type=email]'), 'ana@example.com')
    await page.getByRole('link', { name: example.button }).click()
    await app.sees(example.number)
    const links = await page
      .locator('main li a')
      .evaluateAll((all) => all.map((link) => link.getAttribute('href')))
    expect(links).toEqual(example.links)
    await page.goBack()
    expect(await page.locator('[type=email]').inputValue()).toBe('ana@example.com')
  },
)

test('a user in Mexico finds help about Mexican banks, and an e-mail address but no phone number', async () => {
  const app = await startApp({ user: 'carmen' })
  await app.waitForPath(home)
  await app.goTo('/help/browse-faqs')
  await app.press('Send and Request Money')
  await app.press('How do interbank transfers in Mexico work?')
  await app.sees('CLABE')
  await app.goTo('/help/contact-us')
  await app.sees('support@tolvana.example')
  expect(await app.page.getByText(/Call Us|phone lines/).count()).toBe(0)
})
