/*
 * Composes SVG markup for the buildings of the park, each in a fixed box whose size goes to
 * `drawn` together with the finished string. Small helpers return fragments for walls, roofs,
 * arches, panes and flags, and a building joins them after its call of `onGround`. SVG paints in
 * the order of the text, so what stands in front has to come later in the string. Coordinates are
 * units of the building's own box, with y growing downwards. The strings are put together once,
 * when the module loads, and nothing here changes them afterwards.
 */
import type { Drawing } from '../drawing.ts'
import { type Colour, type Paint, paints } from '../palette.ts'
import { star } from '../star.ts'
import { drawn, onGround } from './land.ts'

// The park's eight buildings. Each has one silhouette, one colour, and the same light: from the upper left, so every
// volume is dark along its right side, and the way in shines warmly.

const cream: Paint = { face: '#FFF8EA', edge: '#E7D3B6', pale: '#FFFFFF' }
/**
 * The wall paint of the castle's round towers, which `tower` passes on, so that they stand out
 * from the white wall before them.
 */
const lilac: Paint = { face: '#F5EEFF', edge: '#CFBEF2', pale: '#FFFFFF' }
/**
 * One glow for what is lit from within: the doorways, the castle's topmost window, the panes of
 * the pet's home and the inside of the camp's tent.
 */
const warm = '#FFE27A'

/** A wall that stands up; round ones have a round foot. */
const wall = (x: number, y: number, w: number, h: number, { face, edge }: Paint, round = 0) => {
  // Closes a wall's lower edge from its right corner back to `from`, for the whole wall and for
  // its shaded strip alike. The curve's control point lies midway between both ends, so the two
  // curves bend together. The strip ends part of the way along, where the wall's own curve already
  // hangs about 0.9 of `round` below the corners; `from > x` tells this case. With x 24, w 112 and
  // round 8, the strip ends at x 100.16, lowered by 7.2.
  const foot = (from: number) =>
    round
      ? `Q${x + w / 2 + (from - x) / 2} ${y + h + round * 2} ${from} ${y + h + (from > x ? round * 0.9 : 0)}`
      : `H${from}`
  // The shade covers the right 32% and lets some of the face through. Details laid over a wall
  // repeat this border by hand: the castle's front wall, at x 112 and 228 wide, turns dark at 267,
  // and the dark part of the ledge above it begins at 267 too. Move one and the other has to
  // follow.
  return `<path d="M${x} ${y} H${x + w} V${y + h} ${foot(x)}Z" fill="${face}"/><path d="M${x + w * 0.68} ${y} H${x + w} V${y + h} ${foot(x + w * 0.68)}Z" fill="${edge}" opacity=".75"/>`
}

/**
 * `base` is the height of the roof's two lower corners and `h` is measured up from there to the
 * tip. The lower edge sags by a tenth of `w` in its middle, since a quadratic curve reaches half
 * way to its control point; the dark side joins it at just that depth. The strokes in the fill's
 * own colour round the corners and make the roof a few units larger than its numbers say.
 */
const cone = (cx: number, base: number, w: number, h: number, { face, edge }: Paint) =>
  `<path d="M${cx - w / 2} ${base} Q${cx} ${base + w * 0.2} ${cx + w / 2} ${base} L${cx} ${base - h}Z" fill="${face}" stroke="${face}" stroke-width="10" stroke-linejoin="round"/><path d="M${cx + 2} ${base - h} L${cx + w / 2} ${base} Q${cx + w * 0.3} ${base + w * 0.1} ${cx + w * 0.14} ${base + w * 0.1}Z" fill="${edge}" stroke="${edge}" stroke-width="8" stroke-linejoin="round"/><path d="M${cx - w * 0.1} ${base - h * 0.64} L${cx - w * 0.28} ${base - h * 0.2}" stroke="#fff" stroke-width="8" stroke-linecap="round" opacity=".45"/>`

/**
 * `y` is the crown and `h` the full height, round part included. The sides stop at y + w / 2,
 * where a half circle takes over, so `h` must be at least w / 2 or the sides would turn back on
 * themselves.
 */
const archPath = (cx: number, y: number, w: number, h: number) =>
  `M${cx - w / 2} ${y + h} V${y + w / 2} A${w / 2} ${w / 2} 0 0 1 ${cx + w / 2} ${y + w / 2} V${y + h}Z`

/**
 * Doorways are nested arches, painted from the widest to the narrowest, and they need one common
 * foot, which is y + h. In the castle these are 470 + 158, 484 + 144 and 500 + 128, all 628;
 * whoever lowers a crown has to shorten the height by as much.
 */
const arch = (cx: number, y: number, w: number, h: number, fill: string) =>
  `<path d="${archPath(cx, y, w, h)}" fill="${fill}"/>`

/**
 * The given size is that of the glass. The frame is a larger arch beneath it, showing 6 units at
 * the sides and below and 5 above the crown. The streak of light is measured in shares of the
 * pane, so it fits small panes as well.
 */
const pane = (cx: number, y: number, w: number, h: number, frame = '#fff', glass = '#7CCBF7') =>
  `${arch(cx, y - 5, w + 12, h + 11, frame)}${arch(cx, y, w, h, glass)}<path d="M${cx - w * 0.28} ${y + h * 0.62} L${cx + w * 0.12} ${y + h * 0.3}" stroke="#fff" stroke-width="${w * 0.16}" stroke-linecap="round" opacity=".7"/>`

/**
 * The point given is the foot of the pole, and the cloth flies to the right from its top. Where a
 * building paints over the foot afterwards, as the arena does with its rim, the pole seems to
 * stand behind it.
 */
const flag = (x: number, y: number, h: number, colour: Colour, size = 40) =>
  `<path d="M${x} ${y} V${y - h}" stroke="#C98A56" stroke-width="6" stroke-linecap="round"/><path d="M${x + 2} ${y - h} Q${x + size * 0.5} ${y - h - size * 0.12} ${x + size} ${y - h + size * 0.3} Q${x + size * 0.5} ${y - h + size * 0.42} ${x + 2} ${y - h + size * 0.66}Z" fill="${paints[colour].face}" stroke="${paints[colour].face}" stroke-width="4" stroke-linejoin="round"/>`

/** Teeth along the top of a wall. */
const teeth = (x: number, y: number, w: number, count: number, { face, edge }: Paint) => {
  // Teeth and gaps are equally wide, and a tooth stands at either end, so `count` teeth need count
  // * 2 - 1 steps. Six teeth over 236 make steps of about 21.45; the last tooth starts at 108 + 10
  // steps and ends exactly at 344.
  const step = w / (count * 2 - 1)
  // Each tooth reaches 0.7 of a step below `y`, so the wall has to be painted after the teeth to
  // hide their lower ends. The dark ones are picked by number: of six, those with i * 2 above 7.8,
  // which are the last two.
  const tooth = (i: number) =>
    `<rect x="${x + i * 2 * step}" y="${y - step * 0.9}" width="${step}" height="${step * 1.6}" rx="${step * 0.25}" fill="${i * 2 > count * 1.3 ? edge : face}"/>`
  return Array.from({ length: count }, (_, i) => tooth(i)).join('')
}

/**
 * A fringe of hanging strips, as on an awning. Each ends in a half circle below `h`, so the whole
 * is h + step / 2 high: the theatre's, with 300 over 10 strips and h 18, hangs 33 deep.
 */
const stripes = (x: number, y: number, w: number, h: number, count: number, colours: string[]) => {
  const step = w / count
  return Array.from({ length: count }, (_, i) => {
    const from = x + i * step
    // Colours are taken in turn and start again when they run out. The store lays a shadow over
    // its last three strips with the same arcs written out: 304 over 8 gives strips of 38 and a
    // radius of 19, so a new count or width there means new numbers in that shadow.
    return `<path d="M${from} ${y} H${from + step} V${y + h} A${step / 2} ${step / 2} 0 0 1 ${from} ${y + h}Z" fill="${colours[i % colours.length]}"/>`
  }).join('')
}

/**
 * `top` is the upper edge of the wall. The roof is painted second, sits 6 units lower than that
 * edge and is 38 wider, so it hides the seam and juts out 19 on either side. Its tip comes to top
 * + 6 - roof: for the castle's middle tower 205 + 6 - 150, or 61, just under the star.
 */
const tower = (cx: number, top: number, w: number, h: number, roof: number, paint: Paint) =>
  wall(cx - w / 2, top, w, h, lilac, 8) + cone(cx, top + 6, w + 38, roof, paint)

/** The castle of wisdom: 452 × 662. */
export const castle: Drawing = drawn(
  452,
  662,
  `${onGround(226, 628, 452, 50)}
${tower(226, 205, 128, 240, 150, paints.purple)}${star(226, 44, 36)}${pane(226, 250, 44, 70, '#fff', warm)}
${tower(80, 352, 112, 268, 128, paints.purple)}${tower(372, 322, 112, 298, 134, paints.purple)}
${teeth(108, 404, 236, 6, paints.purple)}${wall(112, 410, 228, 216, { face: '#FFFFFF', edge: '#DCCEF7', pale: '#fff' })}
<rect x="102" y="404" width="248" height="18" rx="9" fill="${paints.purple.face}"/><path d="M267 404 H341 a9 9 0 0 1 0 18 H267Z" fill="${paints.purple.edge}"/>
${pane(80, 404, 36, 56)}${pane(372, 380, 36, 56)}${pane(80, 506, 36, 52)}${pane(372, 492, 36, 52)}
${arch(226, 470, 126, 158, paints.purple.edge)}${arch(226, 484, 100, 144, '#8A4FD0')}${arch(226, 500, 76, 128, warm)}<path d="M188 628 V538 A38 38 0 0 1 214 502 V628Z" fill="#fff" opacity=".35"/>
<path d="M146 440 V510 L160 498 L174 510 V440Z" fill="${paints.pink.face}"/><path d="M278 440 V510 L292 498 L306 510 V440Z" fill="${paints.blue.face}"/>
<path d="M164 626 H288 L300 642 H152Z" fill="#FFF3D8"/><path d="M152 642 H300 L312 658 H140Z" fill="#EBD3A6"/>`,
)

/** The arena for matches: 400 × 320. */
export const arena: Drawing = drawn(
  400,
  320,
  (() => {
    const { face, edge } = paints.orange
    // Centre, width and height of the side openings, in pairs mirrored about x 200. The crown
    // rises by 0.08 for every unit away from the middle, following the band above, which bends up
    // towards its ends: 172 becomes about 163.8 at x 98 and 159.7 at x 46.
    const arches = [
      [46, 30, 62],
      [98, 40, 74],
      [302, 40, 74],
      [354, 30, 62],
    ]
      .map(
        ([x, w, h]) =>
          arch(x, 172 + Math.abs(200 - x) * -0.08, w + 10, h + 8, '#FFD9AE') +
          arch(x, 178 + Math.abs(200 - x) * -0.08, w, h, '#C4552A'),
      )
      .join('')
    // Three rings, each smaller and 7 lower than the one before. Their upper edges lie at 56, 71
    // and 86 while the lower ones stay between 142 and 144, so the steps open up at the back only
    // and one seems to look down into a bowl. The largest must come first, or it would cover the
    // others.
    const seats = [0, 1, 2]
      .map(
        (i) =>
          `<ellipse cx="200" cy="${100 + i * 7}" rx="${172 - i * 26}" ry="${44 - i * 8}" fill="${['#E7743A', '#FFC58E', '#FFE3C2'][i]}"/>`,
      )
      .join('')
    // From back to front: flags, bowl, rim with seats and grass, the pale band that covers their
    // near edge, the side openings, and last the gatehouse. The flags' feet are hidden only
    // because the rim follows them.
    return `${onGround(200, 286, 400, 48)}
${flag(24, 100, 76, 'blue', 40)}${flag(352, 92, 72, 'yellow', 40)}
<path d="M8 104 H392 V240 Q380 296 200 300 Q20 296 8 240Z" fill="${face}"/><path d="M290 104 H392 V240 Q384 284 290 296Z" fill="${edge}" opacity=".7"/>
<ellipse cx="200" cy="104" rx="192" ry="54" fill="#FFD9AE"/>${seats}<ellipse cx="200" cy="120" rx="96" ry="21" fill="#8EDB57"/>
<path d="M8 112 Q20 164 200 168 Q380 164 392 112 V132 Q380 184 200 188 Q20 184 8 132Z" fill="#FFF3E2"/><path d="M290 163 Q380 150 392 112 V132 Q384 170 290 183Z" fill="#F2CFA6"/>
${arches}
${wall(138, 150, 124, 152, cream)}<path d="M126 156 L200 104 L274 156Z" fill="${paints.red.face}" stroke="${paints.red.face}" stroke-width="12" stroke-linejoin="round"/><path d="M204 106 L274 156 H226Z" fill="${paints.red.edge}" stroke="${paints.red.edge}" stroke-width="9" stroke-linejoin="round"/>
${star(200, 140, 17)}${arch(200, 184, 84, 120, '#C4552A')}${arch(200, 196, 64, 108, warm)}<path d="M168 304 H232 L248 318 H152Z" fill="${paints.red.face}"/>`
  })(),
)

/** The hall of achievements, with a golden cup on its dome: 254 × 300. */
export const hall: Drawing = drawn(
  254,
  300,
  (() => {
    const { face, edge } = paints.yellow
    // Shaft, capital and foot, centred on `x`. The four places mirror each other about 127, the
    // middle of the hall, and the inner two overlap the doorway by 10 units on either side, which
    // leaves 46 of its 66 open to view.
    const column = (x: number) =>
      `${wall(x - 12, 168, 24, 88, cream)}<rect x="${x - 17}" y="160" width="34" height="12" rx="5" fill="#fff"/><rect x="${x - 17}" y="250" width="34" height="12" rx="5" fill="#fff"/>`
    // The beam is painted after the columns and reaches down to 166, so just the lowest 6 units of
    // each capital show beneath it. In the same way the upper step, from 258 on, covers the end of
    // the columns' feet.
    return `${onGround(127, 284, 250, 34)}
<path d="M96 4 H158 Q158 48 134 56 V66 H144 Q150 66 150 76 H104 Q104 66 110 66 H120 V56 Q96 48 96 4Z" fill="${face}"/><path d="M134 4 H158 Q158 48 134 56 V66 H144 Q150 66 150 76 H130Z" fill="${edge}"/><path d="M97 14 H80 Q80 40 104 42 M157 14 H174 Q174 40 150 42" stroke="${edge}" stroke-width="8" fill="none" stroke-linecap="round"/><path d="M106 14 Q107 30 112 38" stroke="#fff" stroke-width="6" stroke-linecap="round" fill="none" opacity=".8"/>
<path d="M34 150 C34 54 220 54 220 150Z" fill="${face}"/><path d="M146 79 C196 88 220 112 220 150 H166 C168 120 160 96 146 79Z" fill="${edge}"/><path d="M56 132 C60 112 74 98 92 90" stroke="#fff" stroke-width="9" stroke-linecap="round" fill="none" opacity=".7"/>
<rect x="40" y="164" width="174" height="92" fill="#C07E2B"/>${arch(127, 178, 66, 80, warm)}
${column(50)}${column(92)}${column(162)}${column(204)}
<rect x="22" y="144" width="210" height="22" rx="11" fill="#FFF3CB"/><path d="M168 144 H221 a11 11 0 0 1 0 22 H168Z" fill="#F0CF84"/>
<rect x="24" y="258" width="206" height="16" rx="6" fill="#FFF8EA"/><rect x="10" y="272" width="234" height="18" rx="7" fill="#EBD3A6"/>`
  })(),
)

/** The theatre, a striped tent: 323 × 400. */
export const theatre: Drawing = drawn(
  323,
  400,
  (() => {
    const { face, edge } = paints.pink
    // Used twice, as the painted roof and as the clip for its rays and shade. The clip knows
    // nothing of the stroke, so the rays stop where the stroke's outer half begins and a pink hem
    // stays around them. The id `tent` holds for the whole SVG document, so nothing else in a
    // picture may bear it.
    const roof = 'M161 66 Q172 150 310 206 Q161 252 13 206 Q150 150 161 66Z'
    // Left and right ends of the white rays at y 262, all starting from the tip. They are about as
    // wide as the pink between them, and they run past the roof's lower edge on purpose of the
    // clip, which trims them to its curve.
    const rays = [
      [13, 62],
      [112, 161],
      [211, 260],
    ]
      .map(([a, b]) => `<path d="M161 60 L${a} 262 H${b}Z" fill="#fff"/>`)
      .join('')
    // The wall widens downwards, so its stripes lean with it: (i - 1) * 2 shifts their feet by -2,
    // 0 and 2. The seven lamps stand 30 degrees apart on a half circle of radius 58, between the
    // doorway's inner 51 and outer 62: the first at 103, 306, the fourth at 161, 248 and the last
    // at 219, 306.
    return `${onGround(162, 376, 320, 44)}${flag(161, 74, 60, 'yellow', 46)}
<path d="M30 200 H293 L302 372 Q161 396 21 372Z" fill="#FFF5F7"/>${[42, 116, 248].map((x, i) => `<path d="M${x} 200 h34 l${(i - 1) * 2} 180 h-36Z" fill="${face}"/>`).join('')}<path d="M232 200 H293 L302 372 Q270 380 236 384Z" fill="${edge}" opacity=".35"/>
<clipPath id="tent"><path d="${roof}"/></clipPath><path d="${roof}" fill="${face}" stroke="${face}" stroke-width="10" stroke-linejoin="round"/><g clip-path="url(#tent)">${rays}<path d="M161 60 Q190 150 330 200 V270 H236 Q220 140 161 60Z" fill="${edge}" opacity=".38"/></g>
${stripes(12, 204, 300, 18, 10, [edge, '#fff'])}<rect x="8" y="196" width="308" height="14" rx="7" fill="${paints.yellow.face}"/>
${arch(161, 246, 124, 140, edge)}${arch(161, 256, 102, 130, warm)}<path d="M110 386 V307 A51 51 0 0 1 152 257 Q148 330 122 386Z M212 386 V307 A51 51 0 0 0 170 257 Q174 330 200 386Z" fill="#E5566F"/>
${[0, 1, 2, 3, 4, 5, 6].map((i) => `<circle cx="${161 - 58 * Math.cos((i * Math.PI) / 6)}" cy="${306 - 58 * Math.sin((i * Math.PI) / 6)}" r="5.5" fill="${paints.yellow.pale}"/>`).join('')}`
  })(),
)

/** The wishing pool: 271 × 261. */
export const pool: Drawing = drawn(
  271,
  261,
  `${onGround(136, 226, 270, 50)}
<path d="M6 168 V196 Q20 244 136 246 Q251 244 265 196 V168Z" fill="#D5E4EE"/><path d="M190 168 H265 V196 Q254 232 190 242Z" fill="#A9C3D6"/><ellipse cx="136" cy="168" rx="130" ry="46" fill="#F6FBFF"/><ellipse cx="136" cy="170" rx="112" ry="36" fill="#2FB5DD"/><ellipse cx="132" cy="174" rx="104" ry="30" fill="#5FD3F0"/>
<path d="M60 178 q16 8 32 0 M176 186 q16 8 32 0 M92 194 q12 6 24 0" stroke="#fff" stroke-width="5" stroke-linecap="round" fill="none" opacity=".8"/>
${[
  [78, 164],
  [190, 168],
  [158, 192],
]
  .map(
    ([x, y]) =>
      `<ellipse cx="${x}" cy="${y}" rx="11" ry="7" fill="#F3B21B"/><ellipse cx="${x}" cy="${y - 2}" rx="11" ry="7" fill="#FED836"/>`,
  )
  .join('')}
<path d="M120 104 H152 L158 176 Q136 186 114 176Z" fill="#F6FBFF"/><path d="M142 104 H152 L158 176 Q150 181 142 181Z" fill="#A9C3D6"/>
<path d="M74 88 Q82 124 136 126 Q190 124 198 88Z" fill="#E4EFF6"/><path d="M156 88 H198 Q192 116 156 124Z" fill="#A9C3D6"/><ellipse cx="136" cy="88" rx="62" ry="17" fill="#F6FBFF"/><ellipse cx="136" cy="89" rx="51" ry="12" fill="#5FD3F0"/>
<path d="M76 92 Q50 108 48 160 M196 92 Q222 108 224 160" stroke="#9BE6FA" stroke-width="12" fill="none" stroke-linecap="round"/><path d="M92 100 Q78 116 77 150 M180 100 Q194 116 195 150" stroke="#D3F5FF" stroke-width="7" fill="none" stroke-linecap="round"/>
${star(136, 44, 34)}`,
)

/** The pet's home, a chestnut with a leaf as its owner is: 256 × 290. */
export const petHome: Drawing = drawn(
  256,
  290,
  `${onGround(128, 266, 250, 40)}
<path d="M186 60 h26 v56 h-26Z" fill="#D9A066"/><rect x="181" y="50" width="36" height="14" rx="6" fill="#A5694F"/>
<path d="M30 150 Q22 262 60 272 Q128 286 196 272 Q234 262 226 150Z" fill="#FFF4D6"/><path d="M178 150 H226 Q234 262 196 272 Q180 276 168 277 Q188 220 178 150Z" fill="#E9CF98"/>
<path d="M128 34 C196 52 250 116 246 164 Q226 186 206 168 Q186 190 166 172 Q146 194 128 174 Q108 194 90 172 Q70 190 50 168 Q30 186 10 164 C6 116 60 52 128 34Z" fill="#1FAE6B"/><path d="M128 34 C170 46 206 84 214 140 Q204 166 186 162 Q168 178 152 164 Q136 180 118 164 Q100 180 84 164 Q64 178 46 160 Q28 172 12 156 C12 110 64 52 128 34Z" fill="#3DD283"/><path d="M50 112 C62 90 82 72 102 62" stroke="#A8F0C6" stroke-width="11" stroke-linecap="round" fill="none"/>
<path d="M128 40 C126 26 128 16 134 8" stroke="#A5694F" stroke-width="9" stroke-linecap="round" fill="none"/><path d="M132 20 C150 -6 180 -2 194 14 C178 36 152 40 132 20Z" fill="#8EDB57"/><path d="M140 18 Q164 8 186 14" stroke="#5FB83F" stroke-width="4" fill="none" stroke-linecap="round"/>
${arch(128, 188, 74, 92, '#A5694F')}${arch(128, 196, 58, 84, '#D9A066')}<circle cx="144" cy="240" r="5" fill="#FFF3CB"/><path d="M120 199 V280 M137 199 V280" stroke="#A5694F" stroke-width="3" opacity=".5"/>
<circle cx="64" cy="218" r="21" fill="#fff"/><circle cx="64" cy="218" r="15" fill="${warm}"/><path d="M64 203 V233 M49 218 H79" stroke="#fff" stroke-width="5"/><circle cx="192" cy="218" r="21" fill="#fff"/><circle cx="192" cy="218" r="15" fill="${warm}"/><path d="M192 203 V233 M177 218 H207" stroke="#fff" stroke-width="5"/>`,
)

/** The camp: a tent, its fire, and a rope of small flags: 488 × 420. */
export const camp: Drawing = drawn(
  488,
  420,
  (() => {
    const { face, edge } = paints.blue
    // `x` and `y` are the middle of the upper edge, where it hangs on the rope. The heights are
    // written by hand to lie near the rope's curve, so a rope that sags differently needs new
    // ones.
    const pennant = (x: number, y: number, fill: string) =>
      `<path d="M${x - 13} ${y} H${x + 13} L${x} ${y + 27}Z" fill="${fill}" stroke="${fill}" stroke-width="4" stroke-linejoin="round"/>`
    // The tent's dark side comes before its front, which overlaps it along the ridge; the opening
    // follows, first blue, then the smaller glow, then the flaps turned back over both. The fire
    // is a group of its own and can be moved by its `translate`, but its shadow, the second
    // `onGround`, has to be moved separately.
    return `${onGround(220, 372, 430, 46)}${onGround(420, 396, 130, 24)}
<path d="M468 372 V92" stroke="#A5694F" stroke-width="11" stroke-linecap="round"/><path d="M206 46 Q330 146 468 96" stroke="#fff" stroke-width="5" fill="none"/>${pennant(262, 84, paints.red.face)}${pennant(306, 104, paints.yellow.face)}${pennant(352, 113, paints.green.face)}${pennant(398, 109, paints.pink.face)}
<path d="M206 44 L392 346 Q300 384 206 384Z" fill="${edge}" stroke="${edge}" stroke-width="14" stroke-linejoin="round"/>
<path d="M206 44 L24 362 Q100 384 206 384 Q270 384 318 372Z" fill="${face}" stroke="${face}" stroke-width="14" stroke-linejoin="round"/>
<path d="M206 44 L24 362 Q44 370 66 374Z M206 44 L128 382 Q160 385 190 385Z" fill="#D9F1FF"/>
<path d="M206 150 L120 382 Q206 392 284 378Z" fill="#1F6FBE"/><path d="M206 176 L146 384 Q206 390 262 381Z" fill="${warm}"/><path d="M206 150 L284 378 L312 372 Q250 300 206 150Z M206 150 L120 382 L94 377 Q160 300 206 150Z" fill="#F4FBFF"/>
<path d="M206 46 V12" stroke="#A5694F" stroke-width="8" stroke-linecap="round"/>${star(206, 14, 15)}
<g transform="translate(-2 6)"><path d="M382 398 L456 376 M382 376 L456 398" stroke="#8A523C" stroke-width="17" stroke-linecap="round"/><path d="M419 292 C424 322 452 334 448 362 C444 388 394 388 390 362 C387 342 404 336 402 316 C414 322 420 312 419 292Z" fill="#FF8A2B"/><path d="M420 334 C424 348 436 354 434 368 C430 384 408 384 405 368 C404 356 416 352 420 334Z" fill="#FED836"/></g>`
  })(),
)

/** The star store: 340 × 410. */
export const store: Drawing = drawn(
  340,
  410,
  (() => {
    const { face, edge } = paints.red
    // The fringe hangs from 176 and the red bar, painted later, covers its upper edge down to 180.
    // Sign and window come in layers too: the dark disc lies 3 to the right of the white one and 4
    // below it, so it shows as a shaded rim on that side.
    return `${onGround(170, 384, 336, 46)}
${wall(34, 150, 272, 238, { face: '#FFF1EC', edge: '#F0C4B6', pale: '#fff' })}
<path d="M22 158 L62 78 H278 L318 158Z" fill="${face}" stroke="${face}" stroke-width="14" stroke-linejoin="round"/><path d="M232 78 H278 L318 158 H250Z" fill="${edge}" stroke="${edge}" stroke-width="12" stroke-linejoin="round"/><path d="M72 96 L50 138" stroke="#fff" stroke-width="9" stroke-linecap="round" opacity=".5"/>
<circle cx="173" cy="76" r="66" fill="${edge}"/><circle cx="170" cy="72" r="66" fill="#fff"/><circle cx="170" cy="72" r="55" fill="#FFE3DF"/>${star(170, 74, 35)}
${stripes(18, 176, 304, 40, 8, [face, '#fff'])}<path d="M208 176 H322 V216 A19 19 0 0 1 284 216 A19 19 0 0 1 246 216 A19 19 0 0 1 208 216Z" fill="${edge}" opacity=".28"/><rect x="12" y="160" width="316" height="20" rx="10" fill="${edge}"/>
<rect x="52" y="256" width="124" height="92" rx="14" fill="#fff"/><rect x="60" y="264" width="108" height="76" rx="9" fill="#8FDCFF"/><rect x="60" y="318" width="108" height="22" fill="#D9A066"/>${star(86, 302, 14)}<rect x="106" y="290" width="26" height="28" rx="5" fill="${paints.purple.face}"/><path d="M119 290 V318 M106 303 H132" stroke="#fff" stroke-width="4"/><circle cx="150" cy="305" r="13" fill="${paints.green.face}"/><path d="M70 300 L92 274" stroke="#fff" stroke-width="7" stroke-linecap="round" opacity=".6"/>
${arch(240, 244, 88, 146, edge)}${arch(240, 254, 70, 136, warm)}<path d="M205 390 V289 A35 35 0 0 1 226 257 V390Z" fill="#fff" opacity=".35"/><rect x="190" y="386" width="100" height="14" rx="6" fill="#EBD3A6"/>
<path d="M58 360 h110 l-8 32 h-94Z" fill="#D9A066"/>${star(84, 356, 11)}${star(113, 352, 12)}${star(142, 356, 11)}<path d="M56 364 h114 l-3 10 h-108Z" fill="#A5694F"/>`
  })(),
)
