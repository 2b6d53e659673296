for (const button of document.querySelectorAll('[data-state]')) {
  button.addEventListener('click', () => {
    const wayBack = `/plaid-oauth?oauth_state_id=${button.dataset.state}`
    const phone = globalThis.opener?.shellControls
    if (phone) {
      // The phone opens the app for this address.
      phone.openLink(wayBack)
      close()
    } else location.replace(wayBack)
  })
}
