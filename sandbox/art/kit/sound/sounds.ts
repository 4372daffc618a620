import { type Note, type Sound, sound, tone, tune } from './synth.ts'

/** The sounds that most paths need, by what happens. Half tones from the middle A; C is 3. */
export const sounds = {
  click: () => sound([{ at: 0, length: 0.09, pitch: [900, 600], voice: 'pluck', volume: 0.7 }]),
  pop: () => sound([{ at: 0, length: 0.12, pitch: [320, 900], voice: 'soft', volume: 0.6 }]),
  catch: () => sound(tune([10, 15], 0.05, 'pluck', 0.7)),
  drop: () => sound([{ at: 0, length: 0.16, pitch: [620, 240], voice: 'soft', volume: 0.6 }]),
  whoosh: () => sound([{ at: 0, length: 0.4, pitch: 0, voice: 'soft', volume: 0.16 }]),
  right: () => sound(tune([10, 15, 22], 0.09)),
  wrong: () => sound(tune([3, -2], 0.2, 'soft', 0.6)),
  star: () => sound(tune([22, 27, 34], 0.07, 'bell', 0.4)),
  coin: () => sound(tune([19, 24], 0.08, 'bell', 0.5)),
  win: () => sound(tune([3, 7, 10, 15, 10, 15], 0.14)),
  lose: () => sound(tune([7, 3, 0, -5], 0.22, 'soft', 0.6)),
  count: () => sound(tune([3], 0.2, 'pluck', 0.8)),
  go: () => sound(tune([15], 0.35)),
  open: () => sound(tune([3, 10, 15, 19, 22], 0.06)),
  sleep: () => sound([breath(0), breath(1.6)], { length: 3.2 }),
} satisfies Record<string, () => Sound>

export type SoundName = keyof typeof sounds

/** A spoken instruction, in Chinese or in English; where nobody says what it says, a short hum. */
export function voice(words = ''): Sound {
  const melody = [3, 5, 3]
  const notes = melody.map((step, i): Note => {
    const pitch = tone(step - 12)
    return { at: i * 0.17, length: 0.16, pitch: [pitch, pitch * 0.94], voice: 'reed', volume: 0.35 }
  })
  return words ? sound([], { words }) : sound(notes)
}

/** A soft loop of eight bars; `key` in half tones and `beat` in seconds give each place its own. */
export function music(key = 0, beat = 0.42): Sound {
  const chords = [3, 3, 8, 8, 0, 0, 10, 3]
  const melody = [7, 10, 12, 10, 8, 12, 15, 12, 7, 3, 7, 12, 5, 10, 7, 3]
  return sound(
    [
      ...chords.map((root, i): Note => low(i * beat * 4, beat * 4.4, root + key - 24)),
      ...chords.map((root, i): Note => low(i * beat * 4, beat * 4.4, root + key - 17)),
      ...melody.map(
        (step, i): Note => ({
          at: i * beat * 2,
          length: beat * 2.6,
          pitch: tone(step + key),
          volume: 0.16,
        }),
      ),
    ],
    { length: beat * 32 },
  )
}

const low = (at: number, length: number, step: number): Note => ({
  at,
  length,
  pitch: tone(step),
  voice: 'soft',
  volume: 0.14,
})
const breath = (at: number): Note => ({ at, length: 1.4, pitch: 0, voice: 'soft', volume: 0.05 })
