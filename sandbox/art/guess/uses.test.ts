/*
 * Checks `readSources` from end to end: each test writes small sources to a folder on disk, has
 * them read and compares the paths, gaps and clips that come out. The sources are texts that are
 * only parsed, never run, so they may use names that nothing declares.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { expect, test } from 'vitest'
import { readSources } from './uses.ts'

/**
 * Each call gets a new folder, so no test sees another's files. It is gone before the results are
 * compared, which works because they are held in memory.
 */
function read(files: Record<string, string>) {
  const folder = mkdtempSync(join(tmpdir(), 'uses-'))
  for (const [name, text] of Object.entries(files)) {
    mkdirSync(dirname(join(folder, name)), { recursive: true })
    writeFileSync(join(folder, name), text)
  }
  const { uses, gaps, clips } = readSources(folder)
  rmSync(folder, { recursive: true })
  // Gaps are cut down to their texts, so that tests can compare plain strings and needn't build
  // the patterns.
  return { uses, gaps: gaps.map(({ text }) => text), clips }
}

test('layouts tell how their pictures are used', () => {
  const { uses, clips } = read({
    'page.ts': `const BLUE = 'a/blue/'
    const art = (name: string) => \`a/art/\${name}.png\`
    view({ width: 1920 },
      image({ var: 'bg', skin: 'a/bg.png', left: 0, right: 0, top: 0, bottom: 0 }),
      button({ size: { any: 1 }, skin: v('a/go.png', 'a/go2.png'), width: v(200, 300), height: 80, stateNum: 2 }),
      image({ skin: 'a/board.png', sizeGrid: '30,40,0,40', width: 900 }),
      image({ skin: \`\${BLUE}key.png\`, width: 60 }),
      image({ skin: art('lock'), width: 70 }),
      inputImage({ fontClipSkin: 'a/digits.png' }),
      skeleton({ url: 'a/spine/pet.sk', curAniName: 'happy' }))
    this.pet.play('sleepy', true)`,
  })
  // `fills` comes from all four sides being 0; one side off the edge would leave it undefined.
  expect(uses.get('a/bg.png')).toMatchObject({ maker: 'image', name: 'bg', fills: true })
  // Both pictures in `v` count as shown by the node, but of `v(200, 300)` only the first number is
  // taken as the width.
  expect(uses.get('a/go2.png')).toMatchObject({ maker: 'button', width: 200, height: 80, states: 2 })
  expect(uses.get('a/board.png')).toMatchObject({ borders: [30, 40, 0, 40], width: 900 })
  expect(uses.get('a/blue/key.png')).toMatchObject({ width: 60 })
  // The template inside `art` is found as a path by itself as well; the width has to survive that
  // second find.
  expect(uses.get('a/art/lock.png')).toMatchObject({ width: 70 })
  expect(uses.get('a/digits.png')).toMatchObject({ sheet: '0123456789' })
  // The order matters here: clips come in the order in which the text names them.
  expect(clips).toEqual(['happy', 'sleepy'])
})

/**
 * Written beside the page in each case below, even where the page doesn't import it.
 */
const parts = `export const art = (name: string) => \`a/\${name}.png\`
  export const inside = (...files: string[]) => files.map((file) => \`a/\${file}\`)
  export class Sounds {
    constructor(private readonly folder: string) {}
    private say(name: string) { play(\`\${this.folder}/\${name}.wav\`) }
    ready(isLate: boolean) { this.say(isLate ? 'late' : 'soon') }
  }`

test.each([
  ['through imports, under another name', `import { art as icon } from './parts'; icon('go')`, ['a/go.png']],
  ['in lists', `import { art } from './parts'; ['x', 'y'].map(art)`, ['a/x.png', 'a/y.png']],
  ['numbers', `Array.from({ length: 2 }, (_, i) => \`a/n\${i + 1}.jpg\`)`, ['a/n1.jpg', 'a/n2.jpg']],
  [
    'tables',
    `import { art } from './parts'
    const LOOKS = { [A]: { icon: 'sun' }, [B]: { icon: 'rain' } }
    const { icon } = LOOKS[weather]
    art(icon)`,
    ['a/rain.png', 'a/sun.png'],
  ],
  ['both ends of a choice', `image.skin = \`a/bg\${isWide ? '' : '_ipad'}.jpg\``, ['a/bg.jpg', 'a/bg_ipad.jpg']],
  [
    'several parts, of which the last is no path of its own',
    `import { inside } from './parts'; inside('b/c.png', ...['d'].map((name) => \`spine/\${name}.png\`))`,
    ['a/b/c.png', 'a/spine/d.png'],
  ],
  [
    'what classes are made with',
    `import { Sounds } from './parts'; new Sounds('a/voices')`,
    ['a/voices/late.wav', 'a/voices/soon.wav'],
  ],
  [
    'a variant for other devices',
    `const forDevice = (path: string) => (wide ? path.replace('_ipad', '') : path)
    forDevice('a/x_ipad/UI.sk')`,
    ['a/x/UI.sk', 'a/x_ipad/UI.sk'],
  ],
])('paths are put together: %s', (_, page, paths) => {
  const { uses } = read({ 'parts.ts': parts, 'page.ts': page })
  // Compared after sorting, so the expected paths of a new case must be sorted too. The match is
  // exact: functions in `parts.ts` that a page leaves uncalled must add no path.
  expect([...uses.keys()].sort()).toEqual(paths)
})

test('what can’t be told before the client runs is a gap', () => {
  // In the second line both the folder and the ending have two choices. Which go together can't be
  // told, so both become gaps, though each word is known.
  const { uses, gaps } = read({
    'page.ts': `show(\`a/lives_\${answer.lives}.png\`)
    const voice = (kind: 'x' | 'y', isLong: boolean) => \`a/\${{ x: 'cat', y: 'dog' }[kind]}/\${isLong ? 't' : 's'}.wav\``,
  })
  expect([uses.size, gaps]).toEqual([0, ['a/lives_….png', 'a/…/….wav']])
})

test('a file’s name of which the folder can’t be told, or that can’t be drawn, isn’t left out in silence', () => {
  // Three ways to end up here: a folder from a module that isn't there, a name joined to its
  // folder by `join`, and a file type that isn't among those that can be made.
  const { uses, gaps } = read({
    'page.ts': `import * as Places from './places'
    image.skin = \`\${Places.ICONS}go.png\`
    image.skin = [folder, 'stay.png'].join('/')
    image.skin = 'a/go.webp'`,
  })
  expect([uses.size, gaps]).toEqual([0, ['…go.png', 'stay.png', 'a/go.webp']])
})
