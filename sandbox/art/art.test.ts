/*
 * Checks the made art from the recipe to the finished file: pictures, skeletons, atlases, sounds
 * and fonts. Most tests gather what is at fault and compare that list with an empty one, so a
 * failure names the culprits. As nothing looked at would also leave the list empty, some first
 * demand a least number of cases. What the client asks for comes from sources() and PAGES, what
 * can be made from the book and artPaths(), and the bytes from artFile().
 */
import { Resvg } from '@resvg/resvg-js'
import { describe, expect, test } from 'vitest'
import type { SkeletonFile } from '../../src/engine/skeleton/format.ts'
import { PAGES } from '../../src/model/pages/all'
import { book, broken, doubled } from './book.ts'
import { friends, meanings } from './guess/looks.ts'
import { sources } from './guess/uses.ts'
import { artFile, artPaths, atlasOf, isMade, pictureOf, soundOf } from './index.ts'
import { hasPictogram } from './kit/pictograms.ts'
import { type Picture, svg } from './kit/picture.ts'
import { samplesOf } from './kit/sound/synth.ts'
import { bent } from './kit/testing.ts'

/**
 * A PNG begins with its header chunk, so the width stands at byte 16 and the height at byte 20,
 * both big-endian.
 */
const sizeOf = (png: Buffer) => [png.readUInt32BE(16), png.readUInt32BE(20)]

/** What is wrong with a picture, without drawing it: drawing thousands would take minutes. */
function faultsOf(picture: Picture) {
  const text = svg(picture)
  // Parsing alone gives the size, and letters don't change it, so no picture has to wait for the
  // system's fonts. Markup that can't be parsed throws here.
  const { width, height } = new Resvg(text, { font: { loadSystemFonts: false } })
  const wrong = text.match(/NaN|undefined|\[object/)?.[0]
  // A failed sum in the markup is told before a wrong size. A picture of 300 × 120 whose markup
  // says 300 × 100 yields "300 × 100"; one without faults yields undefined, which the test filters
  // out.
  return wrong ?? (width === picture.width && height === picture.height ? undefined : `${width} × ${height}`)
}

describe('recipes', () => {
  test('draw pictures of their natural size', () => {
    const pictures = [...book].flatMap(([path, recipe]) => (recipe.kind === 'picture' ? [{ path, recipe }] : []))
    const faults = pictures.map(({ path, recipe }) => ({ path, fault: faultsOf(recipe) })).filter(({ fault }) => fault)
    expect(faults).toEqual([])
  })

  test('keep what is round out of where a layout stretches them', () => {
    const stretched = [...sources().uses].flatMap(([path, { borders, width, height }]) => {
      const recipe = book.get(path)
      if (!borders || recipe?.kind !== 'picture') return []
      // Roundness matters just along the way that a layout stretches: a recipe of 100 × 40 shown
      // at 300 × 40 may be bent down, but not across.
      const stays = { across: width === recipe.width, down: height === recipe.height }
      return [{ path, bent: bent(recipe, borders).filter((way) => !stays[way]) }]
    })
    expect(stretched.length).toBeGreaterThan(10)
    expect(stretched.filter(({ bent }) => bent.length)).toEqual([])
  })

  test('can be read, and have one file each', () => expect({ broken, doubled }).toEqual({ broken: {}, doubled: [] }))

  test('make skeletons that can be played', async () => {
    for (const path of artPaths().filter((path) => path.endsWith('.sk'))) {
      const file: SkeletonFile = JSON.parse(String((await artFile(path))!.body))
      // The texture lies beside its skeleton, so its name replaces the last part of the path:
      // x/a.sk with the texture b.png leads to x/b.png.
      const texture = sizeOf((await artFile(path.replace(/[^/]+$/, file.textures[0])))!.body)
      expect({ path, faults: skeletonFaults(file, texture) }).toEqual({ path, faults: [] })
    }
  })
})

test('an atlas leaves out what a skeleton is cut from', () => {
  const { frames } = atlasOf('pages/home.atlas').file
  expect(['bg_1.png', 'sprite.png'].map((name) => name in frames)).toEqual([true, false])
})

function skeletonFaults({ parts, skins, clips }: SkeletonFile, [width, height]: number[]) {
  const names = parts.map(({ name }) => name)
  // An empty list means that it can be played. Frames may touch the texture's edge but not pass
  // it. Keys may share a time but not go back: in a clip of length 1, keys at 0, 0.5 and 0.4 are a
  // fault, and so is one at 1.2.
  return [
    ...parts
      .filter(({ parent }, i) => parent && !names.slice(0, i).includes(parent))
      .map(({ name }) => `${name} stands before its parent`),
    ...Object.values(skins).flatMap((skin) =>
      Object.entries(skin)
        .filter(
          ([
            part,
            {
              frame: [x, y, w, h],
            },
          ]) => !names.includes(part) || x + w > width || y + h > height,
        )
        .map(([part]) => `the picture of ${part}`),
    ),
    ...clips.flatMap(({ name, length, tracks }) =>
      tracks
        .filter(
          ({ part, keys }) =>
            !names.includes(part) || keys.some(([time], i) => time > length || time < (keys[i - 1]?.[0] ?? 0)),
        )
        .map(({ part }) => `${part} in ${name}`),
    ),
    ...(clips.length ? [] : ['no clips']),
  ]
}

test('an atlas holds the loose files of its folder, apart from each other', async () => {
  const { file, texture } = atlasOf('game_res/key_board/blue.atlas')
  expect(file.meta).toEqual({ image: 'blue.png', prefix: 'game_res/key_board/blue/' })
  expect(Object.keys(file.frames)).toContain('ruber3.png')
  const frames = Object.entries(file.frames)
  for (const [name, { frame, sourceSize }] of frames) {
    expect(sourceSize).toEqual({
      w: pictureOf(file.meta.prefix + name).width,
      h: pictureOf(file.meta.prefix + name).height,
    })
    expect([frame.x + frame.w <= texture.width, frame.y + frame.h <= texture.height]).toEqual([true, true])
    // Frames are too near when less than 2 pixels part them both across and down; 2 is the gap
    // that packAtlas asks of its packer. Beside a frame from 0 to 10, one at 11 is too near and
    // one at 12 is not.
    const near = frames.filter(
      ([, { frame: f }]) =>
        f !== frame &&
        f.x < frame.x + frame.w + 2 &&
        frame.x < f.x + f.w + 2 &&
        f.y < frame.y + frame.h + 2 &&
        frame.y < f.y + f.h + 2,
    )
    expect(near.map(([other]) => `${name} and ${other}`)).toEqual([])
  }
  expect(sizeOf((await artFile('game_res/key_board/blue.png'))!.body)).toEqual([texture.width, texture.height])
})

describe('a build', () => {
  const paths = artPaths()

  test('has the atlases that pages wait for', () => {
    const pages = Object.values(PAGES)
    const atlases = new Set(pages.flatMap(({ atlas = [] }) => atlas))
    expect(atlases.size).toBeGreaterThan(50)
    expect([...atlases].filter((path) => !paths.includes(path))).toEqual([])
  })

  test('knows what a path with a gap stands for: it needs recipes, or to be spelt out', () => {
    const files = sources().gaps.filter(({ text }) => /\.\w+$/.test(text))
    expect(files.length).toBeGreaterThan(10)
    const filled = paths.filter((path) => sources().gaps.some((gap) => gap.path.test(path)))
    // The slash keeps a bare name from matching the end of a longer one: btn.png is known through
    // x/btn.png, not through x/mybtn.png.
    const unknown = files.filter((gap) => !filled.some((path) => gap.path.test(path) || path.endsWith(`/${gap.text}`)))
    // Told with a request, and never loaded.
    const told = ['zcdh.png', 'zcdh2.png']
    expect(unknown.flatMap(({ text, file }) => (told.includes(text) ? [] : `${text} in ${file}`))).toEqual([])
  })

  test('has nothing that only the sandbox names, and there are no recipes that nobody needs', () => {
    const left = [...book.keys()].filter((path) => !paths.includes(path))
    expect(left).toContain('avatars/girl.png')
    expect(left.filter((path) => !isMade(path))).toEqual([])
  })
})

test('a path without a recipe gets something decent', async () => {
  const types = [
    'x/btn_go.png',
    'x/img_12.jpg',
    'x/none.atlas',
    'x/spine/whoever.sk',
    'x/spine/whoever.png',
    'x/a.mp3',
    'x/b.wav',
    'fonts/x.ttf',
    'fonts/x.woff2',
  ]
  expect(await Promise.all(types.map(async (path) => (await artFile(path))?.type))).toEqual([
    'image/png',
    'image/png',
    'application/json',
    'application/json',
    'image/png',
    'audio/mpeg',
    'audio/wav',
    'font/ttf',
    'font/woff2',
  ])
  // iconFor hands on what meanings says without asking whether there is such a pictogram, so a
  // slip in that table has to show up here.
  expect([...Object.values(meanings), ...friends].filter((name) => !hasPictogram(name))).toEqual([])
  expect(await artFile('src/main.ts')).toBeUndefined()
  expect(await artFile('api/student')).toBeUndefined()
})

test('sounds are MP3 files under every name, without a click where they begin or start over', async () => {
  for (const path of [
    'x/click.wav',
    'x/catch.wav',
    'x/win.wav',
    'x/theatermusic.mp3',
    'new_sudoku/newsound/main/s1.wav',
  ]) {
    const { body } = (await artFile(path))!
    const samples = await samplesOf(soundOf(path))
    const loudest = samples.reduce((most, value) => Math.max(most, Math.abs(value)), 0)
    // Starting over puts the first sample right after the last, and a jump between them is heard
    // as a click. From 100 to -400 is 500 and passes; from 100 to -550 is 650 and fails.
    const smooth = Math.abs(samples[0] - samples.at(-1)!) < 600
    expect({ path, format: body.readUInt16BE(), heard: loudest > 2000, smooth }).toEqual({
      path,
      format: 0xfff3,
      heard: true,
      smooth: true,
    })
  }
})
