import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { chromiumPath } from './chromium.mjs'

/** Installs the packages of the lock file, unless they are there. Runs before there are any: it needs Node.js alone. */
export function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number)
  if (major < 20 || (major === 20 && minor < 19)) stop(`Node.js 20.19 or newer is needed; this is ${process.version}.`)
  if (packagesAreThere()) return
  console.log('Installing the packages …')
  if (!run('npm', ['ci'])) stop('The packages could not be installed: see npm’s message above.')
}

/** Installs Chromium from Debian's packages, unless there is one. */
export function installChromium() {
  const path = chromiumPath()
  if (path && existsSync(path)) return
  if (path) stop(`CHROMIUM names ${path}, but there is no such file.`)
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get'))
    stop(
      'The tests need Chromium. Install it (Debian: sudo apt-get install chromium-headless-shell), or set CHROMIUM to its path.',
    )
  console.log('Installing Chromium …')
  const apt = (...words) => run('apt-get', words, { DEBIAN_FRONTEND: 'noninteractive' })
  if (!apt('update') || !apt('install', '-y', '--no-install-recommends', 'chromium-headless-shell'))
    stop('Chromium could not be installed: see the message above. Install it by hand, or set CHROMIUM to its path.')
}

/** npm notes what it installed; a package for another platform is in the lock file, but rightly not there. */
function packagesAreThere() {
  const [wanted, there] = ['package-lock.json', 'node_modules/.package-lock.json'].map((file) =>
    existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {},
  )
  return Object.entries(wanted).every(
    ([name, { version, optional }]) => !name || optional || (there[name]?.version === version && existsSync(name)),
  )
}

function run(command, words, settings) {
  return spawnSync(command, words, { stdio: 'inherit', env: { ...process.env, ...settings } }).status === 0
}

function stop(message) {
  console.error(message)
  process.exit(1)
}
