// Runs before anything is installed, so it is plain JavaScript and uses only what Node brings.
import { execFileSync, spawnSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

const root = fileURLToPath(new URL('..', import.meta.url))

/** Runs a command in the project's folder, its output in ours. When it fails, so do we. */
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
 * The browser that the journeys drive: the one that CHROMIUM names, or one of the usual names. Debian's shell of Chromium
 * has no windows, and needs a sixth less of the processors.
 */
const findBrowser = () =>
  [process.env.CHROMIUM, 'chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome'].find(
    (name) => name && isThere(name),
  )

/** Where that browser lies, for whoever starts it without a shell. */
export const browserPath = () => {
  const name = findBrowser() ?? 'chromium'
  return name.includes('/') ? name : execFileSync('which', [name], { encoding: 'utf8' }).trim()
}

/** Installs Debian's Chromium when we may; else says what to do. */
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
