/*
 * Runs the whole check: installs what is needed, runs lint and both type checks side by side, then
 * the tests, and sums up. A failed check doesn't stop the later steps; it is gathered in `broken`
 * and sets the exit code.
 */
import { spawn } from 'node:child_process'
import { readFileSync, rmSync } from 'node:fs'
import { installChromium, installPackages } from './install.mjs'

const results = '.cache/tests.json'
const began = Date.now()

heading('Install')
installPackages()
installChromium()

const checks = await Promise.all([
  step('Format and lint', 'biome', ['check']),
  step('Types', 'tsc', ['--noEmit']),
  // With the functions only that the oldest browsers have.
  step('Types of the client', 'tsc', ['--noEmit', '-p', 'src']),
])

// Otherwise a run that dies before it writes its report would be summed up with the counts of the
// last one.
rmSync(results, { force: true })
const reporters = ['--reporter=default', '--reporter=json', `--outputFile=${results}`]
heading('Tests')
const tested = await step('Tests', 'vitest', ['run', ...reporters], 'inherit')
const { passed, failed } = counts()
/**
 * Failed tests are counted one by one, so the run itself is listed just when it failed without
 * any. Two failed tests and a type error make 3 failed; a crash before any test makes 1.
 */
const broken = [...checks, { title: 'Tests', ok: tested.ok || failed > 0 }].filter((one) => !one.ok)

heading(`All in ${seconds(began)}`)
for (const { title } of broken) console.log(`Failed: ${title}`)
console.log(`${passed} passed, ${failed + broken.length} failed`)
process.exitCode = tested.ok && !broken.length ? 0 : 1

/** Runs a tool of node_modules. Its output is held back until it ends, so that steps side by side stay readable. */
function step(title, tool, words, output = 'pipe') {
  const from = Date.now()
  const child = spawn(`node_modules/.bin/${tool}`, words, { stdio: ['ignore', output, output] })
  const said = []
  // With `inherit` the child has no streams here, and `said` stays empty.
  for (const stream of [child.stdout, child.stderr]) stream?.on('data', (part) => said.push(part))
  return new Promise((resolve) => {
    // `close` comes after the streams have ended, so no output is lost.
    child.on('close', (code) => {
      if (output === 'pipe') heading(`${title}: ${code ? 'failed' : 'fine'} after ${seconds(from)}`)
      process.stdout.write(Buffer.concat(said))
      resolve({ title, ok: code === 0 })
    })
  })
}

function counts() {
  try {
    const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(results, 'utf8'))
    return { passed: numPassedTests, failed: numFailedTests }
  } catch {
    return { passed: 0, failed: 0 }
  }
}

function heading(text) {
  console.log(`\n── ${text} ${'─'.repeat(Math.max(0, 76 - text.length))}`)
}

function seconds(from) {
  return `${((Date.now() - from) / 1000).toFixed(1)} s`
}
