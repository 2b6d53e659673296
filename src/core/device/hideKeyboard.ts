import { shell } from '../services/shell'

const interval = 50
const maximalChecks = 5

/**
 * Closes the phone's keyboard and returns whether it is closed. A keyboard that is still opening ignores the first
 * request, so it must be hidden in two checks in a row.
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
