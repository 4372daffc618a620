import { rate } from './mp3.ts'
import { speech } from './speech.ts'

/** A short piece of synthesised sound: notes over each other. */
export interface Sound {
  kind: 'sound'
  notes: Note[]
  /** Spoken, in place of notes. */
  words?: string
  /** Seconds; the end of the last note if it isn't given. Loops need it. */
  length?: number
}

export interface Note {
  /** Seconds from the start. */
  at: number
  length: number
  /** Hertz; a pair glides from one to the other. 0 is noise. */
  pitch: number | [from: number, to: number]
  /** 0 to 1. */
  volume?: number
  voice?: Voice
}

/** `bell` rings out, `soft` swells, `pluck` is short and woody, `reed` is a voice's hum. */
export type Voice = 'bell' | 'soft' | 'pluck' | 'reed'

export const sound = (notes: Note[], more: Partial<Sound> = {}): Sound => ({ kind: 'sound', notes, ...more })

/** The pitch of a key of the piano, by its distance in half tones from the middle A. */
export const tone = (steps: number) => 440 * 2 ** (steps / 12)

/** Notes one after the other. */
export const tune = (pitches: number[], each = 0.12, voice: Voice = 'bell', volume = 0.5): Note[] =>
  pitches.map((pitch, i) => ({ at: i * each, length: each * 2.6, pitch: tone(pitch), voice, volume }))

/** What is heard: words are spoken, and notes sounded over each other. */
export const samplesOf = async (sound: Sound): Promise<Int16Array> => (sound.words ? speech(sound.words) : mixed(sound))

function mixed({ notes, length }: Sound): Int16Array {
  const end = length ?? Math.max(0.1, ...notes.map((note) => note.at + note.length))
  const total = new Float32Array(Math.ceil(end * rate))
  for (const note of notes) add(total, note)
  return Int16Array.from(total, (value) => Math.tanh(value) * 32000)
}

/** What goes past the end starts over, so that a loop has no seam. */
function add(total: Float32Array, { at, length, pitch, volume = 0.5, voice = 'bell' }: Note) {
  const [from, to] = typeof pitch === 'number' ? [pitch, pitch] : pitch
  const count = Math.floor(length * rate)
  const first = Math.floor(at * rate)
  let phase = 0
  let noise = 1
  for (let i = 0; i < count; i++) {
    const t = i / count
    phase += (from + (to - from) * t) / rate
    noise = (noise * 16807) % 2147483647
    const wave = from === 0 ? noise / 1073741823 - 1 : waves[voice](phase * Math.PI * 2)
    total[(first + i) % total.length] += wave * envelopes[voice](t, i / rate) * volume
  }
}

const waves: Record<Voice, (angle: number) => number> = {
  bell: (a) => Math.sin(a) * 0.7 + Math.sin(a * 2) * 0.2 + Math.sin(a * 4) * 0.1,
  soft: (a) => Math.sin(a) * 0.85 + Math.sin(a * 2) * 0.15,
  pluck: (a) => Math.sin(a) * 0.6 + Math.sin(a * 3) * 0.3,
  reed: (a) => Math.sin(a) * 0.5 + Math.sin(a * 2) * 0.3 + Math.sin(a * 3) * 0.15,
}

const rise = (seconds: number, over: number) => Math.min(1, seconds / over)

/** How loud a note is at a share of its length and at a time in seconds: never a click at either end. */
const envelopes: Record<Voice, (share: number, seconds: number) => number> = {
  bell: (t, s) => rise(s, 0.004) * (1 - t) ** 2.5,
  soft: (t) => Math.sin(Math.PI * t),
  pluck: (t, s) => rise(s, 0.002) * (1 - t) ** 5,
  reed: (t) => Math.sin(Math.PI * t) ** 0.6,
}
