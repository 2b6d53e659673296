const tell = (message) => window.opener?.postMessage(message, '*')

/** Called by the script of the wallet's edition. */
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

// The wallet answers the end of the check with its edition; a simulated phone brings the script itself.
window.addEventListener('message', ({ data, source }) => {
  if (source !== window.opener) return
  run(data.run ?? `/pages/dist/whitelabels/${Number(data)}/index.js`)
})

// A simulated phone can't read the address of another origin's page.
tell({ hasLoaded: window.location.href })
const { message } = document.body.dataset
if (message) tell(message)
