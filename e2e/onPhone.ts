import type { Phone } from '../host/shell/phone/Phone'
import type { App } from './startApp'

/** Runs a function in the page with the simulated phone. */
export const onPhone = <Result>(app: App, action: (phone: Phone) => Result): Promise<Result> =>
  app.page.evaluate(`(${action})(window.shellControls)`)
