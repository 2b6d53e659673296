import { shell } from '../../core/services/shell'

let isHidden = false

/** Hides the phone's splash screen when the first page is ready. */
export const hideSplashScreen = () => {
  if (!shell || isHidden) return
  isHidden = true
  const { app, ready } = shell
  // Pictures and fonts appear a little later than the texts.
  void ready.then(() => setTimeout(() => app.hideSplashScreen(), 500))
}
