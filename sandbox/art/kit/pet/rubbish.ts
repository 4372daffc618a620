/*
 * Holds four kinds of rubbish as a colour and an SVG drawing each, and turns a kind into a loose
 * piece on a label or into its bin. Both functions read the same entry, so a piece and its bin
 * agree in colour and picture. Both lay the drawing over a background with `layers`, placed by
 * shares of the width and height so that it follows any size.
 */
import { at, type Drawing, layers } from '../drawing.ts'
import { INK, line, oval } from '../figures/family/strokes.ts'
import { drawn, onGround } from '../land/land.ts'
import { type Colour, paints } from '../palette.ts'

/** Four kinds of rubbish, the colours of their bins, and what lies in them. */
export const rubbish = {
  leftovers: [
    'green',
    '<path d="M34 30 C52 6 88 6 106 30 C90 44 90 76 108 94 C88 116 50 116 32 94 C50 76 50 44 34 30Z" fill="#FFF1DA"/><path d="M34 30 C52 6 88 6 106 30 Q70 44 34 30Z M32 94 C50 116 88 116 108 94 Q70 80 32 94Z" fill="#FF6B5E"/><path d="M66 52 q4 8 0 16 q-5 -8 0 -16 M78 60 q4 8 0 16 q-5 -8 0 -16" fill="#8A5A3A"/><path d="M70 18 Q72 4 84 0" stroke="#8A5A3A" stroke-width="6" fill="none" stroke-linecap="round"/>',
  ],
  again: [
    'blue',
    '<rect x="56" y="2" width="28" height="18" rx="5" fill="#2E8FE0"/><path d="M58 18 H82 V32 C100 40 104 50 104 64 V106 Q104 118 92 118 H48 Q36 118 36 106 V64 C36 50 40 40 58 32Z" fill="#BDE7FF" stroke="#5BB8FF" stroke-width="5"/><rect x="38" y="66" width="64" height="28" fill="#fff"/><path d="M50 80 H90" stroke="#5BB8FF" stroke-width="8" stroke-linecap="round"/>',
  ],
  harmful: [
    'red',
    '<rect x="58" y="2" width="24" height="14" rx="4" fill="#98A3AB"/><rect x="38" y="14" width="64" height="104" rx="12" fill="#4A5766"/><rect x="38" y="14" width="64" height="38" rx="12" fill="#FED836"/><rect x="38" y="38" width="64" height="16" fill="#FED836"/><path d="M76 58 L56 88 H68 L62 110 L86 78 H72Z" fill="#FED836"/>',
  ],
  rest: [
    'grey',
    '<path d="M34 36 H106 L98 104 Q96 116 84 116 H56 Q44 116 42 104Z" fill="#fff" stroke="#B9C6CE" stroke-width="6" stroke-linejoin="round"/><path d="M104 54 C132 52 132 90 99 90" stroke="#B9C6CE" stroke-width="9" fill="none"/><path d="M72 36 L60 62 L78 74 L64 116" stroke="#7E93A8" stroke-width="6" fill="none" stroke-linejoin="round"/><path d="M40 54 L60 62" stroke="#7E93A8" stroke-width="5"/>',
  ],
} satisfies Record<string, [Colour, string]>
/**
 * `satisfies` checks the entries yet keeps their four keys, so this is a union of those names; an
 * annotation as a `Record` would widen it to any string.
 */
export type Rubbish = keyof typeof rubbish

/** A piece of it, on a round label in its bin's colour. */
export const piece = (kind: Rubbish): Drawing => {
  const [colour, svg] = rubbish[kind]
  const { face, edge } = paints[colour]
  // The darker disc lies five lengths lower than the coloured one and shows as a rim below it. The
  // picture's middle is at half the width and 0.48 of the height, about 71.5 of 149, close to the
  // discs' 72.
  return layers(
    drawn(140, 149, `${oval(70, 77, 70, 70, edge)}${oval(70, 72, 70, 70, face)}${oval(70, 72, 60, 60, '#FFFDF6')}`),
    (w, h) => at(w * 0.2, h * 0.14, w * 0.6, h * 0.68, drawn(140, 120, svg))(w, h),
  )
}

/** Its bin, which shows what belongs into it. */
export const bin = (kind: Rubbish): Drawing => {
  const [colour, svg] = rubbish[kind]
  const { face, edge } = paints[colour]
  // The shares put the picture on the white circle: at 320 by 390 its middle is at 160 and about
  // 206.7, against the circle's 160, 206. If the circle moves, they must follow.
  return layers(
    drawn(
      320,
      390,
      `${onGround(160, 372, 270, 26)}<path d="M44 54 H276 L256 350 Q254 372 232 372 H88 Q66 372 64 350Z" fill="${edge}"/><path d="M44 46 H276 L257 338 Q255 360 233 360 H87 Q65 360 63 338Z" fill="${face}"/><rect x="22" y="26" width="276" height="48" rx="24" fill="${edge}"/><rect x="22" y="20" width="276" height="44" rx="22" fill="${face}"/>${oval(160, 42, 112, 13, INK)}<circle cx="160" cy="206" r="90" fill="#FFFDF6"/>${line('M84 96 L88 140', '#fff', 9)}`,
    ),
    (w, h) => at(w * 0.28, h * 0.345, w * 0.44, h * 0.37, drawn(140, 120, svg))(w, h),
  )
}
