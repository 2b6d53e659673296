import { followFocus } from './followFocus.ts'
import { makeShell } from './makeShell.ts'
import { Phone } from './Phone.ts'
import { showPanel } from './showPanel.ts'

const platform = new URLSearchParams(location.search).get('shell')
if (platform === 'android' || platform === 'ios') {
  const phone = new Phone(platform)
  Object.assign(window, { shell: makeShell(phone), shellControls: phone })
  document.addEventListener('DOMContentLoaded', () => {
    showPanel(phone)
    followFocus(phone)
  })
}
