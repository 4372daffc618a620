/*
 * Checks that the answers written in the watch games' topics agree with what the pictures show
 * once drawn. Pictures are rendered and shrunk to small squares of equal size, so that any two can
 * be compared byte by byte. The first group of tests finds which pictures look the same and turns
 * their places into the form that each game's answers have. The second group compares outlines by
 * their alpha alone, so colours play no part there.
 */
import { Resvg } from '@resvg/resvg-js'
import { describe, expect, test } from 'vitest'
import type { ChoiceTopic } from '../../src/model/mini_game/watch_game/topics/choices.ts'
import { topics as shadows } from '../../src/model/mini_game/watch_game/topics/game_1.ts'
import { topics as plates } from '../../src/model/mini_game/watch_game/topics/game_2.ts'
import { topics as wear } from '../../src/model/mini_game/watch_game/topics/game_3.ts'
import { topics as rabbits } from '../../src/model/mini_game/watch_game/topics/game_4.ts'
import { bins, topics as rubbish } from '../../src/model/mini_game/watch_game/topics/game_5.ts'
import { topics as books } from '../../src/model/mini_game/watch_game/topics/game_6.ts'
import { topics as players } from '../../src/model/mini_game/watch_game/topics/game_7.ts'
import { cycles, topics as photos } from '../../src/model/mini_game/watch_game/topics/game_8.ts'
import { topics as pond } from '../../src/model/mini_game/watch_game/topics/game_9.ts'
import { topics as sea } from '../../src/model/mini_game/watch_game/topics/game_10.ts'
import { topics as treasures } from '../../src/model/mini_game/watch_game/topics/game_11.ts'
import { topics as frames } from '../../src/model/mini_game/watch_game/topics/game_12.ts'
import { topics as moreFrames } from '../../src/model/mini_game/watch_game/topics/game_13.ts'
import { topics as rides } from '../../src/model/mini_game/watch_game/topics/game_14.ts'
import { topics as rosettes } from '../../src/model/mini_game/watch_game/topics/game_16.ts'
import { topics as blocks } from '../../src/model/mini_game/watch_game/topics/game_17.ts'
import { topics as friends } from '../../src/model/mini_game/watch_game/topics/game_18.ts'
import { topics as scenes } from '../../src/model/mini_game/watch_game/topics/game_19.ts'
import { topics as cards } from '../../src/model/mini_game/watch_game/topics/game_20.ts'
import { book } from './book.ts'
import { pictureOf, skeletonOf } from './index.ts'
import { type Picture, svg } from './kit/picture.ts'

const SIDE = 96

/** Pixels of a picture, or of a part of it, made small: a child sees no details either. */
function seen(picture: Picture, [left, top, wide, high] = [0, 0, picture.width, picture.height]): Buffer {
  // System fonts stay out, so the pixels do not depend on the machine that runs the test.
  const { width, height, pixels } = new Resvg(svg(picture), { font: { loadSystemFonts: false } }).render()
  const small = Buffer.alloc(SIDE * SIDE * 4)
  for (let i = 0; i < SIDE * SIDE; i++) {
    // Takes the one pixel under the middle of each small cell, scaled from the picture's units to
    // rendered pixels. For a whole picture 192 wide and rendered as wide, column 0 reads x = 1 and
    // column 95 reads x = 191, so the last one still lies inside. A part that is not square is
    // stretched to the square.
    const x = Math.floor(((left + (((i % SIDE) + 0.5) * wide) / SIDE) * width) / picture.width)
    const y = Math.floor(((top + ((Math.floor(i / SIDE) + 0.5) * high) / SIDE) * height) / picture.height)
    pixels.copy(small, i * 4, (y * width + x) * 4, (y * width + x + 1) * 4)
  }
  return small
}

/**
 * Rendered squares by path, shared by all tests, as the same picture is compared many times.
 */
const kept = new Map<string, Buffer>()
function look(path: string): Buffer {
  // Without this, a path that has no picture recipe could still be compared by whatever pictureOf
  // gives for it.
  if (book.get(path)?.kind !== 'picture') throw new Error(`${path} has no recipe`)
  if (!kept.has(path)) kept.set(path, seen(pictureOf(path)))
  return kept.get(path)!
}

/** How much of a picture looks clearly different from another one. */
function difference(a: Buffer, b: Buffer): number {
  let different = 0
  // A pixel counts once, however many of its four parts are more than 60 apart; alpha is one of
  // them. The result is a share of 9216 pixels, so SEEN asks for at least 93 that differ.
  for (let i = 0; i < a.length; i += 4)
    if ([0, 1, 2, 3].some((part) => Math.abs(a[i + part] - b[i + part]) > 60)) different++
  return different / (a.length / 4)
}

/** The least difference that a child can be asked to see: about a hat on a small figure. */
const SEEN = 0.01
/**
 * Same means that no pixel differs clearly, not that the bytes are equal. A share between none and
 * SEEN throws, so a pair that is too close fails the test instead of passing as either same or
 * different.
 */
const same = (a: string, b: string) => {
  const share = difference(look(a), look(b))
  if (share > 0 && share < SEEN) throw new Error(`${a} and ${b} can hardly be told apart: ${share}`)
  return share === 0
}

/**
 * Cuts a prefix of three letters: 'sel2,sel0' becomes [0, 2]. Sorting matters because alike gives
 * its places in rising order.
 */
const placesOf = (topic: ChoiceTopic) =>
  topic.topicDropAnswerName
    .split(',')
    .map((name) => Number(name.slice(3)))
    .sort()

/** The places at which a picture is the same as another. */
const alike = (path: string, among: readonly string[]) => among.flatMap((other, i) => (same(path, other) ? [i] : []))

describe('pictures and answers agree:', () => {
  test.each(Object.entries({ wear, rabbits, players, sea, rosettes }))('one of the %s is shown', (_, topics) => {
    for (const topic of topics as readonly ChoiceTopic[])
      expect(alike(topic.topicShowItem!, topic.answerImg)).toEqual(placesOf(topic))
  })

  test.each(Object.entries({ books, rides, friends }))('two of the %s are the same, and no others', (_, topics) => {
    for (const topic of topics) {
      // Each picture is alike to itself, so only more than one match shows that it has a twin.
      const twice = topic.answerImg.flatMap((path, i) => (alike(path, topic.answerImg).length > 1 ? [i] : []))
      expect(twice).toEqual(placesOf(topic))
    }
  })

  test('the frame fits one picture of its row, and never the first', () => {
    for (const { answerImg, topicImg, topicDropAnswerName } of [...frames, ...moreFrames]) {
      // The answer counts from 1 here and places count from 0: answer 3 expects [2].
      expect(alike(topicImg, answerImg)).toEqual([topicDropAnswerName - 1])
      expect(topicDropAnswerName).toBeGreaterThan(1)
    }
  })

  test('each friend thinks of one of the sweets', () => {
    // Each wanted sweet gives the names of all places that match it. None gives an empty text and
    // two give 'drag0,drag2', so a missing or doubled sweet shows up against a single name.
    for (const { answerImg, topicImg, topicDropAnswerName } of plates)
      expect(
        topicImg!.map((wanted) =>
          alike(wanted, answerImg)
            .map((i) => `drag${i}`)
            .join(),
        ),
      ).toEqual(topicDropAnswerName)
  })

  test('rubbish has the colour of its bin alone', () => {
    // Reads one pixel of the small square as a text of red, green and blue, without alpha; x and y
    // count in cells of that square, not in the picture's units.
    const colourAt = (path: string, x: number, y: number) =>
      look(path)
        .subarray((y * SIDE + x) * 4, (y * SIDE + x) * 4 + 3)
        .join()
    const colours = bins.map((kind) =>
      colourAt(`watch_game/page/gc5${kind === 'yhlj' ? '' : '_'}pic_${kind}t.png`, 26, 80),
    )
    // Bins are looked up by colour below, so two of one colour would make the second impossible to
    // find.
    expect(new Set(colours).size).toBe(bins.length)
    for (const { answerImg, topicDropAnswerName } of rubbish) {
      const own = answerImg.map((path) => colours.indexOf(colourAt(path, 3, 46)))
      // Answers are listed by bin, not by picture. With four bins and own = [2, 0], the expected
      // list is ['drag1', '', 'drag0', ''].
      expect(colours.map((_, bin) => (own.includes(bin) ? `drag${own.indexOf(bin)}` : ''))).toEqual(topicDropAnswerName)
    }
  })

  test('a pose has one photo, which taps lead to', () => {
    const rights = new Map<string, string>()
    for (const { topicAniUrl, topicSKPlayName, answerImg, rightAnswerUrl } of photos.flat()) {
      const pose = `${topicAniUrl} ${topicSKPlayName}`
      // The first time a pose is met it is compared with itself and passes; later topics with that
      // pose must name the same photo.
      expect(rights.get(pose) ?? rightAnswerUrl).toBe(rightAnswerUrl)
      rights.set(pose, rightAnswerUrl)
      const cycle = cycles.find((cycle) => cycle.includes(answerImg))!
      // Exactly one photo of the cycle may look like the right one, and it must stand there by its
      // own path.
      expect(alike(rightAnswerUrl, cycle)).toEqual([cycle.indexOf(rightAnswerUrl)])
      const clips = skeletonOf(topicAniUrl)
        .file('')
        .clips.map(({ name }) => name)
      expect(clips).toContain(topicSKPlayName)
    }
    // Fewer different photos than poses would mean that two poses share one.
    expect(new Set(rights.values()).size).toBe(rights.size)
  })

  test('one kind of fish swims by twice', () => {
    const clips = skeletonOf('watch_game/spine/yu.sk')
      .file('')
      .clips.map(({ name }) => name)
    for (const { answerAni, topiceAnswerPic, topicDropAnswerName } of pond) {
      // One kind fewer than there are fish means that a single kind is doubled and no kind comes
      // three times.
      expect(new Set(answerAni).size).toBe(answerAni.length - 1)
      expect(answerAni.flatMap((kind, i) => (kind === topiceAnswerPic ? [`sel${i}`] : [])).join()).toBe(
        topicDropAnswerName,
      )
      expect(clips).toEqual(expect.arrayContaining(answerAni))
    }
  })

  test('the three treasures of a strip are different, and never in order at first', () => {
    for (const { topicFontClip, topicImg } of treasures) {
      const strip = pictureOf(topicFontClip)
      const width = strip.width / 3
      const [a, b, c] = [0, 1, 2].map((i) => seen(strip, [i * width, 0, width, strip.height]))
      // The closest pair decides: even it must differ in more than a twentieth of the pixels.
      expect(Math.min(difference(a, b), difference(b, c), difference(a, c))).toBeGreaterThan(0.05)
      expect(topicImg).not.toEqual([0, 1, 2])
    }
  })

  test('the two scenes differ in their three places, and nowhere else', () => {
    for (const { trueAnswerBg, aniPos, scale } of scenes) {
      const [left, right] = trueAnswerBg.map(look)
      const { width, height } = pictureOf(trueAnswerBg[0])
      const found = aniPos.map(() => 0)
      for (let i = 0; i < left.length; i += 4) {
        // Stricter than difference: a part more than 20 apart already counts, so faint changes
        // outside the places are found too. Alpha is left out.
        if (![0, 1, 2].some((part) => Math.abs(left[i + part] - right[i + part]) > 20)) continue
        const [x, y] = [(((i / 4) % SIDE) * width) / SIDE, (Math.floor(i / 4 / SIDE) * height) / SIDE]
        // Each place is a square around its point, reaching 56 units each way at scale 1. The
        // small pixel was first turned back into the picture's units, as aniPos is given in those.
        const place = aniPos.findIndex(([px, py]) => Math.max(Math.abs(x - px), Math.abs(y - py)) <= 50 * scale + 6)
        // The whole object is compared so that a failure tells the scene and the spot.
        expect({ trueAnswerBg, x, y, place }).not.toMatchObject({ place: -1 })
        found[place]++
      }
      expect(Math.min(...found)).toBeGreaterThan(30)
    }
  })

  test('all cards of a set are different', () => {
    for (const set of cards) for (const path of set) expect(alike(path, set)).toHaveLength(1)
  })
})

/** How much of two outlines lies over each other. */
function overlap(a: Buffer, b: Buffer): number {
  // Counts pixels that are more than half opaque in both shapes and in either one. Equal outlines
  // give 1, and outlines that never meet give 0.
  let [both, any] = [0, 0]
  for (let i = 3; i < a.length; i += 4) {
    if (a[i] > 128 && b[i] > 128) both++
    if (a[i] > 128 || b[i] > 128) any++
  }
  return both / any
}

/** The shape that fits best, and by how much better than the next. */
function best(shape: Buffer, among: Buffer[]) {
  // The place is noted before sorting, which would lose it. At least two candidates are needed, as
  // the second best is read as well: fits of 0.9 and 0.8 are clear, 0.9 and 0.87 are not.
  const fits = among.map((other, i) => ({ i, fit: overlap(shape, other) })).sort((a, b) => b.fit - a.fit)
  return { place: fits[0].i, clearly: fits[0].fit - fits[1].fit > 0.05 }
}

describe('shadows and outlines fit one figure:', () => {
  test('friends behind the screen', () => {
    const { file, texture } = skeletonOf('watch_game/spine/01.sk')
    const { skins } = file('')
    for (const { topicAniName, answerArray, answerImg } of shadows) {
      // The shadow is a part of the skeleton's texture, found by putting 'Shadow' for the first
      // '1' in the figure's name. Only its frame is sampled, stretched to the same square as the
      // answers.
      const { frame } = skins.default[topicAniName.replace('1', 'Shadow')]
      expect(best(seen(texture, frame), answerImg.map(look))).toEqual({ place: answerArray - 1, clearly: true })
    }
  })

  test('buildings of blocks', () => {
    for (const { answerImg, topicImg, topicDropAnswerName } of blocks)
      for (const [row, outline] of topicImg!.entries()) {
        const { place, clearly } = best(look(outline), answerImg.map(look))
        expect([`drag${place}`, clearly]).toEqual([topicDropAnswerName[row], true])
      }
  })
})
