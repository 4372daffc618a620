import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { book } from './book.ts'
import { noiseOf } from './guess/sound.ts'
import { sources } from './guess/uses.ts'

const nameIn = (path: string) => path.slice(path.lastIndexOf('/') + 1).replace(/\.\w+$/, '')

const files = (readdirSync('src', { recursive: true }) as string[])
  .filter((name) => /(?<!\.test)\.ts$/.test(name))
  .map((name) => readFileSync(join('src', name), 'utf8'))

/** Names of what is handed to those who only speak, and of what tables call a voice. */
const spoken = files.flatMap((text) => {
  const constants = new Map([...text.matchAll(/\bconst (\w+) = '([^'\n]*)'/g)].map(([, name, value]) => [name, value]))
  const said = text.matchAll(/\b(?:sayAlone|speak)\((?:\w+\()?([A-Z_]+\b(?!\.)|'[^'\n]+'|`[^`\n]+`)/g)
  const named = text.matchAll(/\bvoice: ('[^'\n]+'|`[^`\n]+`)/g)
  return [...said, ...named]
    .map(([, word]) => nameIn(/^\w/.test(word) ? (constants.get(word) ?? word) : word.slice(1, -1)))
    .filter((name) => !name.includes('$'))
})

/** The pet's sounds by their numbers, and all that are spelt out and have names that tell of no noise. */
const unclear = [
  ...files
    .flatMap((text) => [...text.matchAll(/'(\d\d_[a-z]+_\w+)'/g)])
    .map(([, name]) => `ql_sprite/sound/${name}.wav`),
  ...[...sources().uses].filter(([path]) => /\.(wav|mp3)$/.test(path) && !noiseOf(nameIn(path))).map(([path]) => path),
]

test('whatever is said to a child has its words, as most can’t read', () => {
  const withWords = [...book].flatMap(([path, recipe]) => (recipe.kind === 'sound' && recipe.words ? nameIn(path) : []))
  expect([spoken.length, unclear.length].every((count) => count > 40)).toBe(true)
  const silent = [...spoken.filter((name) => !withWords.includes(name)), ...unclear.filter((path) => !book.has(path))]
  expect(silent).toEqual([])
})
