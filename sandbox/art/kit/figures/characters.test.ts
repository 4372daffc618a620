/*
 * Draws the whole family in each mood and each pose, then sets of near-alikes, to catch drawings
 * that break or repeat. Nothing is compared with stored pictures: a drawing passes if it parses
 * and its text holds no trace of a missing or broken value.
 */
import { Resvg } from '@resvg/resvg-js'
import { expect, test } from 'vitest'
import type { Drawing } from '../drawing.ts'
import { picture, svg } from '../picture.ts'
import { alike, member } from '../things/lookalikes.ts'
import { type Character, character, head, kinds, type Mood, type Pose, peek, type Who } from './characters.ts'
import { moods } from './family/face.ts'
import { poses } from './family/poses.ts'

const all = Object.keys(kinds) as Who[]

/** What can't be drawn, of many drawings side by side. */
function faults(drawings: Drawing[]) {
  const texts = drawings.map((draw) => svg(picture(320, 360, draw)))
  // The constructor throws on SVG it can't parse, which fails the calling test by itself; no
  // picture is rendered.
  for (const text of texts) new Resvg(text, { font: { loadSystemFonts: false } })
  return texts.flatMap((text) => text.match(/NaN|undefined|\[object/)?.[0] ?? [])
}

test('each of the family has every mood and pose', () => {
  const looks: Character[] = [
    ...(Object.keys(moods) as Mood[]).map((mood) => ({ mood })),
    ...(Object.keys(poses) as Pose[]).map((pose) => ({ pose })),
  ]
  expect(faults(all.flatMap((who) => looks.map((look) => character(who, look))))).toEqual([])
  expect(faults(all.flatMap((who) => [head(who, 'happy'), peek(who)]))).toEqual([])
})

test('near-alikes of a set are all different, and always the same ones', () => {
  for (const set of ['cl', 'hx', 'zxc', 'h', 'lx']) {
    // Members count from 1, so drawn[4] below is member 5.
    const drawn = Array.from({ length: 24 }, (_, i) => alike(member(set, i + 1))(320, 360))
    expect(new Set(drawn).size).toBe(24)
    expect(alike(member(set, 5))(320, 360)).toBe(drawn[4])
  }
})
