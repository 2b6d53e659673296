const status = document.querySelector('[role=status]')

for (const button of document.querySelectorAll('[data-commands]')) {
  button.addEventListener('click', async () => {
    status.textContent = ''
    let told = ''
    for (const [name, body] of JSON.parse(button.dataset.commands)) {
      const answer = await fetch(`/control/${name}`, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify(body),
      })
      if (!answer.ok) {
        status.textContent = `Refused: ${await answer.text()}`
        return
      }
      for (const [name, value] of Object.entries(await answer.json())) told += `, ${name} ${value}`
    }
    status.textContent = `Done: ${button.textContent}${told}`
  })
}
