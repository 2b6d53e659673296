const tell = (message) => window.opener?.postMessage(message, '*')

/** The script of the wallet's edition calls this function. */
window.showBrand = ({ colour, name }) => {
  document.title = name
  document.body.style.borderTop = `8px solid ${colour}`
  document.querySelector('h1').before(name)
}

const run = (address) => {
  const script = document.createElement('script')
  script.src = address
  script.onload = () => tell({ hasRun: address })
  document.head.append(script)
}

// When the check has ended, the wallet sends the id of its edition. A simulated phone sends the URL of the script
// instead.
window.addEventListener('message', ({ data, source }) => {
  if (source !== window.opener) return
  run(data.run ?? `/pages/dist/whitelabels/${Number(data)}/index.js`)
})

// A simulated phone can't read the URL of a page with another origin, so the page sends it.
tell({ hasLoaded: window.location.href })
const { message } = document.body.dataset
if (message) tell(message)
