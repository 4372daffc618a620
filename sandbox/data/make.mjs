/** Makes the puzzle banks that the client loads: `node sandbox/data/make.mjs [bank …]`. The same ones each time. */
import { writeFileSync } from 'node:fs'
import { runnerImport } from 'vite'

const { module } = await runnerImport('./sandbox/data/sudoku/banks.ts', { configFile: false })
const wanted = process.argv.slice(2)
for (const bank of wanted.length ? wanted : Object.keys(module.GROUPS)) {
  const start = Date.now()
  // An object would put the names that are numbers first.
  const lines = module
    .makeBank(bank)
    .map((row) => `{${row.map((pair) => pair.map((text) => JSON.stringify(text)).join(':'))}}`)
  writeFileSync(`public/json/${bank}.json`, `[\n${lines.join(',\n')}\n]\n`)
  console.log(`${bank}: ${lines.length} puzzles, ${((Date.now() - start) / 1000).toFixed(1)} s`)
}
process.exit()
