/*
 * Draws one figure in a 200 by 200 space and fits it into the box it is given, without distortion.
 */
import type { Drawing } from './drawing.ts'

/** The child's companion: a green chestnut with a leaf on its head. Fills a square. */
export const mascot: Drawing = (w, h) => {
  // The shorter side decides, and the rest is split evenly: a box of 300 by 200 gives scale 1 and
  // a shift of 50 to the right.
  const s = Math.min(w, h) / 200
  // The glint is moved to the right in both eyes, not mirrored, so the light seems to come from
  // one side.
  const eye = (x: number) =>
    `<ellipse cx="${x}" cy="118" rx="10" ry="13" fill="#2E3F46"/><circle cx="${x + 3.5}" cy="113" r="4" fill="#fff"/>`
  const cheek = (x: number) => `<ellipse cx="${x}" cy="138" rx="10" ry="7" fill="#FFA7A0"/>`
  // Feet and arms come before the body, which covers their inner ends. The darker body reaches y
  // 186 and the lighter one 178, which leaves a rim of 8 below.
  return `<g transform="translate(${(w - 200 * s) / 2} ${(h - 200 * s) / 2}) scale(${s})">
<ellipse cx="72" cy="186" rx="22" ry="11" fill="#12805F"/><ellipse cx="128" cy="186" rx="22" ry="11" fill="#12805F"/>
<ellipse cx="20" cy="130" rx="11" ry="20" transform="rotate(28 20 130)" fill="#1FAE6B"/><ellipse cx="180" cy="122" rx="11" ry="20" transform="rotate(-150 180 122)" fill="#1FAE6B"/>
<path d="M100 28 C146 44 180 84 177 126 C174 170 140 186 100 186 C60 186 26 170 23 126 C20 84 54 44 100 28Z" fill="#1FAE6B"/>
<path d="M100 28 C146 44 180 84 177 122 C174 162 140 178 100 178 C60 178 26 162 23 122 C20 84 54 44 100 28Z" fill="#3DD283"/>
<path d="M58 62 C72 46 86 40 96 37" stroke="#A8F0C6" stroke-width="9" stroke-linecap="round" fill="none"/>
<ellipse cx="100" cy="128" rx="60" ry="42" fill="#FFF4D6"/>
${eye(76)}${eye(124)}${cheek(56)}${cheek(144)}
<path d="M88 136 Q100 150 112 136" stroke="#2E3F46" stroke-width="5" stroke-linecap="round" fill="none"/>
<path d="M100 34 C98 22 100 14 106 6" stroke="#A5694F" stroke-width="7" stroke-linecap="round" fill="none"/>
<path d="M104 16 C118 -2 140 0 150 12 C138 28 118 30 104 16Z" fill="#8EDB57"/></g>`
}
