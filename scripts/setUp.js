// Runs before the packages are installed. So this is plain JavaScript, and imports only Node's own modules.
import { execFileSync, spawnSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

const root = fileURLToPath(new URL('..', import.meta.url))

/** Runs a command in the project's folder and shows its output. If the command fails, this process ends too. */
export const run = (command, ...args) => {
  const { status } = spawnSync(command, args, { cwd: root, stdio: 'inherit' })
  if (status !== 0) process.exit(status ?? 1)
}

const changedAt = (path) => (existsSync(root + path) ? statSync(root + path).mtimeMs : 0)

/** Installs the packages when they are missing or older than the lock file. */
export const installPackages = () => {
  if (changedAt('node_modules/.package-lock.json') < changedAt('package-lock.json')) {
    console.info('Installing the packages. The first time this takes a minute or two.')
    run('npm', 'ci', '--no-audit', '--no-fund')
  }
}

const isThere = (name) => spawnSync(name, ['--version']).status === 0

/**
 * Finds the browser for the journeys: the one that CHROMIUM names, or the first of the usual names. Debian's headless
 * shell of Chromium comes first, because it needs a sixth less processor time.
 */
const findBrowser = () =>
  [process.env.CHROMIUM, 'chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome'].find(
    (name) => name && isThere(name),
  )

/** The path of that browser, for programs that start it without a shell. */
export const browserPath = () => {
  const name = findBrowser() ?? 'chromium'
  return name.includes('/') ? name : execFileSync('which', [name], { encoding: 'utf8' }).trim()
}

/**
 * Installs Debian's Chromium if no browser is found. Without root rights or `apt-get` it only says what to do, and
 * ends.
 */
export const installBrowser = () => {
  if (findBrowser()) return
  if (process.getuid?.() === 0 && isThere('apt-get')) {
    console.info('Installing Chromium for the browser journeys.')
    run('apt-get', 'update')
    run('apt-get', 'install', '--yes', '--no-install-recommends', 'chromium-headless-shell')
    return
  }
  console.error(
    'The browser journeys need Chromium. Install it, or name a browser: CHROMIUM=/path/to/chrome npm test',
  )
  process.exit(1)
}
