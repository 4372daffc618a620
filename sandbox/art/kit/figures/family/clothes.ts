/*
 * Draws a figure's trunk in its outfit, as SVG text. The print is made first, then the cut decides
 * how body, cloth and print lie over each other. A scarf or bow leaves the belly bare and takes no
 * print; the other cuts clip cloth to the trunk.
 */
import { mix, paints } from '../../palette.ts'
import { starPath } from '../../star.ts'
import { kind, type Outfit, type Print, type Who } from './kinds.ts'
import { both, line, oval, shape, TRUNK } from './strokes.ts'

/** On the chest, whose middle is at (0, -52). */
export const prints = {
  stripes: (pale: string) =>
    [-70, -50, -30].map((y) => line(`M-70 ${y - 8} Q0 ${y + 10} 70 ${y - 8}`, pale, 8)).join(''),
  dots: (pale: string) =>
    oval(0, -40, 6.5, 6.5, pale) + both(oval(17, -62, 6.5, 6.5, pale) + oval(34, -38, 6.5, 6.5, pale)),
  star: (pale: string) => {
    // Yellow would vanish on yellow cloth, so clothes passes exactly '#fff' there and the star
    // stays white.
    const fill = pale === '#fff' ? pale : paints.yellow.face
    return `<path d="${starPath(0, -50, 17)}" fill="${fill}" stroke="${fill}" stroke-width="5" stroke-linejoin="round"/>`
  },
  heart: () =>
    '<path d="M0 -31 C-28 -49 -21 -68 -10 -68 C-4 -68 0 -63 0 -60 C0 -63 4 -68 10 -68 C21 -68 28 -49 0 -31Z" fill="#fff"/>',
} satisfies Record<Print, (pale: string) => string>

export function clothes(who: Who, outfit: Outfit): string {
  const { fur, edge, belly } = kind(who)
  const { cut, colour, under = 'white', pattern } = outfit
  const paint = paints[colour]
  const print = pattern && prints[pattern](colour === 'yellow' ? '#fff' : paint.pale)
  const body = `${shape(TRUNK, edge)}<g transform="translate(0 -3) scale(.97 .97)">${shape(TRUNK, fur)}</g>`
  // Cloth may be drawn far too wide, as this cuts it just outside the trunk, 7% wider and 3%
  // taller. The id is the same for each figure, so the path must not depend on who.
  const cover = (svg: string) =>
    `<clipPath id="trunk"><path d="${TRUNK}" transform="scale(1.07 1.03)"/></clipPath><g clip-path="url(#trunk)">${svg}</g>`
  const soft = oval(0, -30, 34, 35, belly)
  if (cut === 'scarf')
    return `${body}${soft}<path d="M-30 -82 L-3 -38 Q2 -34 7 -39 L34 -82Z" fill="${paint.edge}" stroke="${paint.edge}" stroke-width="6" stroke-linejoin="round"/><path d="M-30 -86 L-3 -45 Q1 -41 5 -45 L32 -86Z" fill="${paint.face}" stroke="${paint.face}" stroke-width="6" stroke-linejoin="round"/>${line('M-47 -84 Q0 -62 47 -84', paint.edge, 17)}${line('M-47 -87 Q0 -65 47 -87', paint.face, 14)}`
  if (cut === 'bow')
    return `${body}${soft}${line('M-14 -34 q7 7 14 0 q7 7 14 0 M-7 -18 q7 7 14 0', mix(belly, fur, 0.55), 4.5)}${both(shape('M4 -70 L25 -81 V-57Z', paint.face))}${oval(0, -69, 8, 8.5, paint.edge)}`
  // The edge colour reaches 7 lower than the face colour and shows as a hem. Without a pattern
  // print is undefined, which ?? keeps out of the text.
  if (cut === 'shirt')
    return `${body}${cover(`<path d="M-80 -120 H80 V-20 Q0 -2 -80 -20Z" fill="${paint.edge}"/><path d="M-80 -120 H80 V-27 Q0 -9 -80 -27Z" fill="${paint.face}"/>${print ?? ''}`)}`
  if (cut === 'dress') {
    const skirt = 'M-36 -62 L-66 -8 Q0 14 66 -8 L36 -62Z'
    // The skirt comes after the clip has ended, so its flare isn't cut at the trunk. Dots stand in
    // for a missing print.
    return `${body}${cover(`<path d="M-80 -120 H80 V-40 H-80Z" fill="${paint.face}"/>`)}${shape(skirt, paint.edge)}<g transform="translate(0 -5) scale(.98 1)">${shape(skirt, paint.face)}</g>${line('M-36 -57 Q0 -49 36 -57', paint.edge, 6)}${print || both(oval(20, -32, 4.5, 4.5, paint.pale) + oval(42, -18, 4.5, 4.5, paint.pale)) + oval(0, -16, 4.5, 4.5, paint.pale)}`
  }
  // Any other cut gets a bib from -72 down to the waist at -46, over a top in the colour of under;
  // a print replaces the pocket.
  const [top, low] = [paints[under], 'M-80 -46 H-32 V-72 H32 V-46 H80 V20 H-80Z']
  return `${body}${cover(`<path d="M-80 -120 H80 V20 H-80Z" fill="${under === 'white' ? '#F3F8FB' : top.face}"/><path d="${low}" fill="${paint.face}" stroke="${paint.face}" stroke-width="8" stroke-linejoin="round"/><path d="M-80 -4 Q0 14 80 -4 V20 H-80Z" fill="${paint.edge}"/>`)}${both(line('M27 -72 L38 -94', paint.edge, 10) + oval(25, -66, 5.5, 5.5, paints.yellow.face))}${print || `<path d="M-17 -46 H17 V-32 Q17 -20 0 -20 Q-17 -20 -17 -32Z" fill="${mix(paint.face, paint.edge, 0.55)}"/>`}`
}
