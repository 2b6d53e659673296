const css = `
  dialog { width: min(360px, 100vw - 32px); box-sizing: border-box; padding: 24px; border: 0; border-radius: 16px; font: 16px/1.5 system-ui, sans-serif; color: #1d2327 }
  dialog::backdrop { background: #000a }
  h2 { margin: 0; font-size: 20px }
  button { display: block; width: 100%; min-height: 48px; margin-top: 12px; border: 1px solid #b9c2c8; border-radius: 8px; background: #fff; color: inherit; font: inherit }
`

const ask = async (address, options) => {
  const answer = await fetch(address, options)
  if (!answer.ok) throw new Error(`Plaid answered ${answer.status}.`)
  return answer.json()
}

const create = ({ onEvent, onExit, onSuccess, receivedRedirectUri, token }) => {
  const place = document.createElement('div')
  const root = place.attachShadow({ mode: 'open' })
  const sheet = new CSSStyleSheet()
  sheet.replaceSync(css)
  root.adoptedStyleSheets = [sheet]

  const destroy = () => place.remove()
  const exit = (error = null) => {
    if (!place.isConnected) return
    destroy()
    onExit(error, {})
  }
  const fail = ({ message }) => exit({ error_code: 'INTERNAL_SERVER_ERROR', error_message: message })

  const share = async ({ id, name }) => {
    const answer = await ask('/plaid/accounts', {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ token, accountID: id }),
    })
    if (!place.isConnected) return
    destroy()
    onSuccess(answer.token, {
      accounts: [{ id, name: 'Everyday', mask: '0000' }],
      institution: { institution_id: id, name },
    })
  }

  const signIn = (bank) => {
    if (!bank.hasOwnPage) return share(bank).catch(fail)
    onEvent('OPEN_OAUTH', {})
    const page = `/plaid/banks/${bank.id}`
    const phone = globalThis.shellControls
    if (!phone) return location.assign(page)
    open(page, 'bank', 'width=420,height=800')
    phone.pause()
  }

  const show = (banks) => {
    const button = (text, onclick) =>
      Object.assign(document.createElement('button'), { type: 'button', textContent: text, onclick })
    const dialog = document.createElement('dialog')
    const title = Object.assign(document.createElement('h2'), { textContent: 'Choose your bank' })
    dialog.append(
      title,
      ...banks.map((bank) => button(bank.name, () => signIn(bank))),
      button('Exit', () => exit()),
    )
    dialog.addEventListener('cancel', () => exit())
    root.append(dialog)
    dialog.showModal()
  }

  const start = async () => {
    document.body.append(place)
    const { banks } = await ask(`/plaid/banks?token=${encodeURIComponent(token)}`)
    if (receivedRedirectUri) {
      const { pathname, searchParams } = new URL(receivedRedirectUri)
      if (pathname !== '/plaid-oauth') throw new Error('No bank leads back to this address.')
      const signedInAt = banks.find(({ id }) => id === searchParams.get('oauth_state_id'))
      if (signedInAt) return share(signedInAt)
    }
    if (place.isConnected) show(banks)
  }

  return { open: () => void start().catch(fail), exit: () => exit(), destroy }
}

/** Has the same interface as Plaid's own script, but the banks are invented. */
globalThis.Plaid = { create }
