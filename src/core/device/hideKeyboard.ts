import { shell } from '../services/shell'

const interval = 50
const maximalChecks = 5

/**
 * Closes the phone's keyboard and tells whether it is gone. A keyboard on its way up ignores the first request, so it
 * counts as gone only when it is seen hidden twice in a row.
 */
export const hideKeyboard = async () => {
  if (!shell) return true
  const { keyboard } = shell
  let timesHidden = 0
  for (let check = 0; check < maximalChecks; check++) {
    timesHidden = keyboard.isVisible ? 0 : timesHidden + 1
    if (timesHidden === 2) return true
    if (timesHidden === 0) keyboard.hide()
    await new Promise((resolve) => setTimeout(resolve, interval))
  }
  return false
}
