import { shell } from '../../core/services/shell'

let isHidden = false

/** Uncovers the client once its first page stands. */
export const hideSplashScreen = () => {
  if (!shell || isHidden) return
  isHidden = true
  const { app, ready } = shell
  // The page's pictures and fonts take a moment longer than its texts.
  void ready.then(() => setTimeout(() => app.hideSplashScreen(), 500))
}
