import { expect, test } from 'vitest'
import { onPhone } from './onPhone'
import { type App, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

const pressBack = async (app: App) => {
  // The page of a transaction ignores Back at first, because the user can't have read it yet.
  await app.page.waitForTimeout(500)
  await onPhone(app, (phone) => phone.pressBack())
}

const named = ({ page }: App, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).or(page.getByRole('link', { name, exact: true }))

/** How the user closes the keyboard, which covers the buttons of a step, and how the user goes back. */
const phones = [
  { phone: 'android', closeKeyboard: pressBack, goBack: pressBack },
  {
    phone: 'ios',
    closeKeyboard: (app: App) => app.press(app.page.getByRole('heading', { level: 1 })),
    // An iPhone has no Back button, but each page has one. The lowest one opens the step before. The others leave the task.
    goBack: (app: App) => app.press(named(app, /^(Back|Cancel|Close)$/).last()),
  },
] as const

interface Step {
  /** A text that only this step has. */
  readonly sees: string
  /** Enters everything that the step asks for. */
  readonly fill?: (app: App, back: () => Promise<unknown>) => Promise<unknown>
  /** The button that opens the next step. Next by default. */
  readonly goOn?: string
}

const choose = async (app: App, field: string, option: string) => {
  await app.enter(field, option)
  await app.press(app.page.getByRole('option', { name: option, exact: true }))
}

/** The user goes back once before taking the photo. */
const photo = (button: string): Step => ({
  sees: button,
  fill: async (app, back) => {
    await app.press(button)
    await back()
    await app.press(button)
    await app.press('Take Photo')
    await app.page.getByRole('button', { name: 'Turn the picture' }).waitFor()
  },
})

const signUp: readonly [Step, ...Step[]] = [
  {
    sees: 'Country of Residence',
    fill: async (app) => {
      await choose(app, 'Country of Residence', 'Mexico')
      await app.enter('Mobile Number', '81 8555 0177')
      await app.enter('Email Address', 'nadia@example.com')
    },
  },
  { sees: 'Enter Code', fill: async (app) => app.enter('Enter Code', await app.sent(/(\d{6})/)) },
  { sees: 'To verify your identity', goOn: 'Submit ID Photos' },
  { sees: 'ID Issuing Country' },
  { sees: 'Place your document on a dark, flat surface' },
  photo('Upload Front of ID'),
  photo('Upload Back of ID'),
  { sees: 'Now take a selfie' },
  photo('Upload Selfie'),
  { sees: 'Your ID has been successfully verified.', goOn: 'OK' },
  {
    sees: 'Legal First Name',
    fill: async (app) => {
      await app.enter('Password', 'Windy-Kitchen8')
      await app.enter('Confirm Password', 'Windy-Kitchen8')
      await app.enter('Legal First Name', 'Nadia')
      await app.enter('Legal Last Name', 'Ortega')
    },
  },
  {
    sees: 'Birth Record',
    fill: async (app) => {
      await app.page.getByLabel('Gender').selectOption('Female')
      await choose(app, 'State of Birth', 'Jalisco')
      await app.page.getByLabel('Occupation').selectOption('Teacher/Educator')
    },
  },
  { sees: 'By clicking the Agree button', goOn: 'Agree' },
]

const sendMoney: readonly [Step, ...Step[]] = [
  { sees: 'Email Address or Mobile Number', fill: (app) => app.enter('To', 'luis@example.com') },
  {
    sees: 'Message (Optional)',
    fill: async (app) => {
      await app.enter('Amount', '25.00')
      await app.enter('Message (Optional)', 'For the tickets')
    },
  },
  { sees: 'Transfer Amount', goOn: 'Confirm' },
]

/** The step or the dialog above it, with everything that was entered. Leaves out suggested people, which may change. */
const onTop = async ({ page }: App) => {
  const top = page.locator('[data-step-content], [role=dialog]').filter({ visible: true }).last()
  return (await top.ariaSnapshot()).replace(/- \w+ "All Contacts".*/s, '')
}

test.each(phones)(
  'a user signs up and sends money by finger on $phone, and Back loses nothing on any step',
  async ({ closeKeyboard, goBack, phone }) => {
    const app = await startApp({ path: `/?shell=${phone}` })
    const hideKeyboard = async () => {
      if (await onPhone(app, ({ keyboardHeight }) => keyboardHeight > 0)) await closeKeyboard(app)
    }
    const press = async (name = 'Next') => {
      await hideKeyboard()
      await app.press(named(app, name))
    }
    const back = async () => {
      await hideKeyboard()
      await goBack(app)
    }

    /** Goes through all steps of a task. The user fills in each step, goes back to the one before, and returns. */
    const take = async (task: string, steps: readonly [Step, ...Step[]]) => {
      await press(task)
      await app.sees(steps[0].sees)
      // Back from the first step leaves the task, so the user hasn't typed anything there yet.
      await back()
      await press(task)
      /** Each step as the user left it, and the button that opens the next one. */
      const left = new Map<string, string | undefined>()
      for (const { fill, goOn, sees } of steps) {
        await app.sees(sees)
        await fill?.(app, back)
        await hideKeyboard()
        const step = await onTop(app)
        if (left.size > 0) {
          await back()
          await expect.poll(() => onTop(app)).toBeOneOf([...left.keys()])
          await press(left.get(await onTop(app)))
          await expect.poll(() => onTop(app)).toBe(step)
        }
        left.set(step, goOn)
        await press(goOn)
      }
    }

    await press('Sign In')
    await take('Sign up', signUp)
    await app.sees("You're signed up for Tolvana.")
    // On Android the wallet asks whether to send notifications.
    if (phone === 'android') await back()

    await control('review', { decision: 'approve', user: 'nadia@example.com' })
    await control('send-money', { to: 'nadia@example.com', amount: 60, currencyCode: 'MXN' })
    await app.sees('MX$60.00')
    await take('Send', sendMoney)
    await app.sees('Send Money Receipt')
    // The money was sent, so Back opens the home page and not the form.
    await back()
    await app.sees('MX$35.00')
    await app.press(app.page.getByRole('link', { name: /25\.00/ }))
    await press('Done')
    await app.sees('Recent Transactions')
  },
)
