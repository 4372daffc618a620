import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { readSources } from './uses.ts'

test('layouts tell how their pictures are used', () => {
  const folder = mkdtempSync(join(tmpdir(), 'uses-'))
  writeFileSync(
    join(folder, 'page.ts'),
    `const BLUE = 'a/blue/'
    const art = (name: string) => \`a/art/\${name}.png\`
    view({ width: 1920 },
      image({ var: 'bg', skin: 'a/bg.png', left: 0, right: 0, top: 0, bottom: 0 }),
      button({ size: { any: 1 }, skin: v('a/go.png', 'a/go2.png'), width: v(200, 300), height: 80, stateNum: 2 }),
      image({ skin: 'a/board.png', sizeGrid: '30,40,0,40', width: 900 }),
      image({ skin: \`${'$'}{BLUE}key.png\`, width: 60 }),
      image({ skin: art('lock') }),
      inputImage({ fontClipSkin: 'a/digits.png' }),
      skeleton({ url: 'a/spine/pet.sk', curAniName: 'happy' }))
    const lives = \`a/lives_\${n}.png\`
    this.pet.play('sleepy', true)`,
  )
  const { uses, clips } = readSources(folder)
  rmSync(folder, { recursive: true })
  expect(uses.get('a/bg.png')).toMatchObject({ maker: 'image', name: 'bg', fills: true })
  expect(uses.get('a/go2.png')).toMatchObject({ maker: 'button', width: 200, height: 80, states: 2 })
  expect(uses.get('a/board.png')).toMatchObject({ borders: [30, 40, 0, 40], width: 900 })
  expect(uses.get('a/blue/key.png')).toMatchObject({ width: 60 })
  expect(uses.get('a/digits.png')).toMatchObject({ sheet: '0123456789' })
  expect(['a/lives_0.png', 'a/lives_9.png', 'a/art/lock.png'].filter((path) => !uses.has(path))).toEqual([])
  expect(clips).toEqual(['happy', 'sleepy'])
})
