/*
 * Draws the pet's rooms and furniture as strings of SVG, in two manners. The room, the roof of
 * leaves, the window and the shelf work out their shapes from the box they are given, while the
 * tub, the table, the hammock and the rug are drawn on a canvas of fixed size through `drawn`.
 * Within each picture the order of the pieces is the order of painting, and many joins and ends
 * are hidden merely by what comes later. The hammock comes in two layers, so that somebody can be
 * put between them.
 */
import { at, type Drawing, layers, round } from '../drawing.ts'
import { drawn, leaves, onGround } from '../land/land.ts'
import { type Colour, paints } from '../palette.ts'
import { pictogram } from '../pictograms.ts'

// What the pet lives with. Wood has one face, one dark side on the right and one light along its upper edge.

export const wood = { face: '#D9A066', edge: '#A5694F', side: '#B97F4E', light: '#F0C48F' }

/** The inside of a hollow tree: a warm wall, quiet enough for all that hangs on it, and a floor of boards. */
export const room =
  (floor: number): Drawing =>
  (w, h) => {
    // Nine upright lines of grain, bowed in turn to the left and to the right.
    const grain = Array.from({ length: 9 }, (_, i) => {
      const x = (i + 0.4) * (w / 9)
      return `<path d="M${round(x)} 0 q${i % 2 ? 16 : -16} ${round(floor / 2)} 0 ${floor}" stroke="#F3CF97" stroke-width="7" fill="none" opacity=".38"/>`
    })
    // Five edges make four boards, and the upper ones are narrower, so the floor seems to come
    // nearer. With `floor` at 574 and a height of 1000 the edges are 600, 680, 776, 888 and 1000.
    // The height has to exceed `floor` + 26, or nothing is left for the boards.
    const rows = [0, 0.2, 0.44, 0.72, 1].map((share) => floor + 26 + share * (h - floor - 26))
    // The last edge has no board below it and is left out, so `rows[i + 1]` exists for each of the
    // others. The extra 1 in the height lets a board reach under the next, which hides hairlines
    // between them.
    const boards = rows.slice(0, -1).map((y, i) => {
      const low = rows[i + 1]
      // The remainder keeps each seam within the width, and the share of `i` shifts them from
      // board to board: 0.12, 0.53, 0.94 in the first and 0.35, 0.76, 0.17 in the second.
      const seams = [0, 1, 2].map((n) => ((n * 0.41 + i * 0.23 + 0.12) % 1) * w)
      return `<rect y="${round(y)}" width="${w}" height="${round(low - y + 1)}" fill="${['#EDBE84', '#E8B678', '#EDBE84', '#E8B678'][i]}"/><path d="M0 ${round(y)} H${w}" stroke="#D29B5E" stroke-width="5"/>${seams.map((x) => `<path d="M${round(x)} ${round(y)} V${round(low)}" stroke="#D29B5E" stroke-width="5"/>`).join('')}`
    })
    // The wall ends at `floor` + 4 and the boards begin at `floor` + 26; the skirting, from
    // `floor` - 14 to `floor` + 28, has to come after both to cover the gap.
    return `<defs><linearGradient id="wall" x2="0" y2="1"><stop stop-color="#FFF3DA"/><stop offset="1" stop-color="#FCE0B2"/></linearGradient></defs><rect width="${w}" height="${floor + 4}" fill="url(#wall)"/>${grain.join('')}${boards.join('')}<rect y="${floor - 14}" width="${w}" height="42" fill="${wood.face}"/><rect y="${floor - 14}" width="${w}" height="10" fill="${wood.light}"/><rect y="${floor + 22}" width="${w}" height="12" fill="${wood.edge}" opacity=".35"/>`
  }

/** Leaves that hang into the picture from above: a cosy roof. */
export const canopy =
  (depth: number): Drawing =>
  (w) => {
    // The lower edge runs from right to left in arcs, one for each 1.5 radii, and the sine makes
    // their heights uneven. One arc more than the width needs carries it past the left edge in
    // spite of `shift`: for a width of 1000 and a radius of 92 there are nine, and the last ends
    // at -232.
    const row = (y: number, r: number, fill: string, shift: number) =>
      `<path d="M0 -40 H${w} V${y} ${Array.from({ length: Math.ceil(w / (r * 1.5)) + 1 }, (_, i) => {
        const to = w - (i + 1) * r * 1.5 + shift
        return `A${r} ${r} 0 0 1 ${round(to)} ${round(y + Math.sin(i * 1.9 + shift) * r * 0.35)}`
      }).join(' ')} L-60 -40Z" fill="${fill}"/>`
    // Thirteen bulbs on three bows of wire, hence 13 / 3 = 4.333 bulbs to each half wave of the
    // sine. The seventh hangs in the middle of the second bow, at the lowest point.
    const bulbs = Array.from({ length: 13 }, (_, i) => {
      const x = (i + 0.5) * (w / 13)
      const y = depth * 0.98 + Math.abs(Math.sin((i + 0.5) * (Math.PI / 4.333))) * 44
      return `<circle cx="${round(x)}" cy="${round(y + 10)}" r="25" fill="#FFF3A8" opacity=".5"/><circle cx="${round(x)}" cy="${round(y + 10)}" r="13" fill="#FFE27A"/><circle cx="${round(x - 4)}" cy="${round(y + 5)}" r="4.5" fill="#fff"/>`
    })
    // A curve of this kind sags half as far as its control point, so 108 gives 54, which is also
    // the 44 + 10 by which the lowest bulbs hang. Change them together.
    const wire = [0, 1, 2].map(
      (i) => `M${round((i * w) / 3)} ${round(depth * 0.95)} q${round(w / 6)} 108 ${round(w / 3)} 0`,
    )
    const [dark, face, light] = leaves.fresh
    // From the lowest and darkest row to the highest and lightest, so that a rim of each stays
    // visible below the next; the wire and the bulbs hang in front.
    return `${row(depth, 92, dark, 10)}${row(depth - 26, 84, face, 56)}${row(depth - 74, 70, light, 30)}<path d="${wire.join('')}" stroke="#A5694F" stroke-width="5" fill="none" opacity=".7"/>${bulbs.join('')}`
  }

/** A large round-topped opening in a frame of wood, with the world in it. */
export const opening =
  (view: Drawing, frame = 34): Drawing =>
  (w, h) => {
    // Half a circle on two straight sides. Its centre stays at (w / 2, w / 2) for every inset, so
    // the rings of the frame are equally thick all round: with a width of 200, an inset of 34
    // leaves a radius of 66. The box has to be higher than half its width.
    const arch = (inset: number, low = 0) => {
      const r = w / 2 - inset
      return `M${inset} ${h - low} V${w / 2} A${r} ${r} 0 0 1 ${w - inset} ${w / 2} V${h - low}Z`
    }
    // Ids count for the whole SVG document, so the width in the name keeps windows of different
    // widths from sharing one clip path.
    const id = `opening${Math.round(w)}`
    // The view gets the full box and is then cut to the innermost arch. The streak of light ends
    // 60 degrees up the curve, hence 0.5 and 0.866, its cosine and sine. The sill reaches 34
    // beyond the box on both sides and 32 below it, so leave room for it.
    return `<path d="${arch(0)}" transform="translate(10 12)" fill="#C98A56" opacity=".28"/><path d="${arch(0)}" fill="${wood.edge}"/><path d="${arch(7)}" transform="translate(-3 -3)" fill="${wood.face}"/><path d="${arch(frame - 6)}" fill="${wood.edge}"/><clipPath id="${id}"><path d="${arch(frame)}"/></clipPath><g clip-path="url(#${id})">${view(w, h)}</g><path d="M14 ${round(h * 0.8)} V${round(w / 2)} A${round(w / 2 - 14)} ${round(w / 2 - 14)} 0 0 1 ${round(w / 2 - (w / 2 - 14) * 0.5)} ${round(w / 2 - (w / 2 - 14) * 0.866)}" stroke="${wood.light}" stroke-width="8" stroke-linecap="round" fill="none"/><rect x="-34" y="${h - 22}" width="${w + 68}" height="54" rx="22" fill="${wood.edge}"/><rect x="-34" y="${h - 24}" width="${w + 68}" height="44" rx="20" fill="${wood.face}"/><path d="M-8 ${h - 13} H${w}" stroke="${wood.light}" stroke-width="8" stroke-linecap="round"/>`
  }

/** The wash place: a tub of staves with foam, and the pipe that fills it. */
export const tub: Drawing = drawn(
  420,
  560,
  (() => {
    // Middle and radius of each bubble. They are drawn twice, first bluish and a little lower,
    // then white and smaller by 2, which leaves a shaded rim.
    const foam = [
      [84, 262, 34],
      [128, 242, 42],
      [182, 254, 32],
      [222, 244, 36],
      [266, 258, 28],
      [302, 268, 22],
    ]
    // The tub narrows downwards, so the lower hoop needs the larger inset to end at the staves: 18
    // at y = 462 against 6 at y = 392.
    const hoop = (y: number, inset: number) =>
      `<path d="M${24 + inset} ${y} Q210 ${y + 54} ${396 - inset} ${y}" stroke="#8FA9B8" stroke-width="17" fill="none"/><path d="M${26 + inset} ${y - 4} Q200 ${y + 48} ${300 - inset} ${y + 18}" stroke="#C6D8E2" stroke-width="7" fill="none"/>`
    // The pipe and the running water come before the tub, whose rim then covers the pipe's lower
    // end.
    return `${onGround(202, 512, 376, 60)}
<path d="M330 300 V60 Q330 26 296 26 H262 Q232 26 232 56 V84" stroke="#6E8FA3" stroke-width="30" fill="none" stroke-linecap="round"/><path d="M327 300 V62 Q327 30 294 30 H264 Q236 30 236 56 V84" stroke="#A9C6D6" stroke-width="16" fill="none" stroke-linecap="round"/><path d="M186 118 Q186 78 232 78 Q278 78 278 118Z" fill="#6E8FA3"/><path d="M188 112 Q190 76 230 76 Q262 76 268 112Z" fill="#A9C6D6"/>
<path d="M204 136 V206 M232 136 V222 M260 136 V206" stroke="#9BE6FA" stroke-width="10" stroke-linecap="round" stroke-dasharray="34 22"/>
<path d="M14 276 L44 478 Q210 548 376 478 L406 276Z" fill="${wood.face}"/><path d="M286 320 L270 508 Q336 498 376 478 L406 276Z" fill="${wood.side}"/><path d="M92 330 L110 500 M164 346 L172 514 M238 348 L236 514 M316 334 L302 500" stroke="${wood.edge}" stroke-width="5" opacity=".55"/>
<ellipse cx="210" cy="278" rx="198" ry="58" fill="${wood.light}"/><ellipse cx="210" cy="280" rx="176" ry="46" fill="#3FBCE8"/><ellipse cx="206" cy="288" rx="164" ry="36" fill="#6BD6F5"/>
<g fill="#DDF3FB">${foam.map(([x, y, r]) => `<circle cx="${x + 3}" cy="${y + 6}" r="${r}"/>`).join('')}</g><g fill="#fff">${foam.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r - 2}"/>`).join('')}</g><path d="M52 268 A160 40 0 0 0 366 272 L372 282 A176 50 0 0 1 40 280Z" fill="#fff"/><path d="M14 278 Q60 336 210 336 Q360 336 406 278 L404 292 Q352 350 210 350 Q66 350 16 292Z" fill="${wood.edge}" opacity=".55"/>
${hoop(392, 6)}${hoop(462, 18)}
<g fill="#fff" opacity=".75"><circle cx="78" cy="196" r="17"/><circle cx="122" cy="160" r="11"/><circle cx="58" cy="140" r="8"/></g><g fill="#BFEBFA"><circle cx="81" cy="199" r="10"/><circle cx="124" cy="162" r="6"/></g>`
  })(),
)

/** A round table on a trunk, for whatever is to be eaten. */
export const table = (...dishes: Drawing[]): Drawing =>
  drawn(
    460,
    420,
    `${onGround(240, 384, 330, 52)}<path d="M178 150 Q196 290 138 378 Q230 408 322 378 Q264 290 282 150Z" fill="${wood.face}"/><path d="M240 150 Q252 300 250 394 Q292 390 322 378 Q264 290 282 150Z" fill="${wood.side}"/><path d="M8 138 V160 Q30 218 230 220 Q430 218 452 160 V138Z" fill="${wood.edge}"/><ellipse cx="230" cy="140" rx="222" ry="66" fill="${wood.light}"/><ellipse cx="230" cy="140" rx="186" ry="50" fill="#FFF8EA"/><ellipse cx="230" cy="140" rx="170" ry="43" fill="${paints.orange.pale}"/>${dishes.map((dish) => dish(460, 420)).join('')}`,
  )

/**
 * The point (x, y) is the left end of the rim. The drawing ignores the box it is given and uses
 * these coordinates as they are, so for `table` they are those of its canvas of 460 by 420.
 */
export const bowl = (x: number, y: number, size: number, colour: Colour, ...fruits: string[]): Drawing => {
  const { face, edge } = paints[colour]
  const [w, h] = [size, size * 0.5]
  const many = fruits.length
  // Fruits are spread so that the last ends at 0.92 of the width: in a bowl of 100, three of 46
  // start at 8, 27 and 46. Every second one sits higher, and the bowl painted afterwards hides
  // their lower parts. A single fruit would divide by zero without `Math.max` and stays at the
  // left.
  const each = size * 0.46
  return () =>
    `${fruits.map((fruit, i) => at(x + size * 0.08 + (i * (size * 0.84 - each)) / Math.max(1, many - 1), y - each * (i % 2 ? 0.82 : 0.62), each, each, pictogram(fruit))(0, 0)).join('')}<path d="M${x} ${y} H${x + w} Q${x + w * 0.94} ${y + h} ${x + w * 0.66} ${y + h} H${x + w * 0.34} Q${x + w * 0.06} ${y + h} ${x} ${y}Z" fill="${face}"/><path d="M${x + w * 0.66} ${y} H${x + w} Q${x + w * 0.94} ${y + h} ${x + w * 0.66} ${y + h} H${x + w * 0.54} Q${x + w * 0.7} ${y + h * 0.6} ${x + w * 0.66} ${y}Z" fill="${edge}" opacity=".6"/><rect x="${x - size * 0.03}" y="${y - size * 0.04}" width="${size * 1.06}" height="${size * 0.1}" rx="${size * 0.05}" fill="#fff"/>`
}

/** Hangs between two hooks; its box is as wide as its ropes. */
export const hammock = (colour: Colour = 'blue'): Drawing => layers(hammockBack(colour), hammockFront(colour))

/** What of it lies behind somebody who sits in it. */
export const hammockBack = (colour: Colour = 'blue'): Drawing =>
  drawn(
    620,
    440,
    `${onGround(330, 418, 380, 36)}<path d="M17 18 L96 140 M17 18 L130 180 M603 18 L524 140 M603 18 L490 180" stroke="#C98A56" stroke-width="9" stroke-linecap="round"/><circle cx="17" cy="17" r="15" fill="#8FA9B8"/><circle cx="603" cy="17" r="15" fill="#8FA9B8"/>
<path d="M92 130 Q310 250 528 130 Q520 250 310 300 Q100 250 92 130Z" fill="${paints[colour].edge}"/>
${at(118, 118, 150, 120, (w, h) => `<g transform="rotate(24 ${w / 2} ${h / 2})"><rect x="3" y="8" width="${w}" height="${h - 24}" rx="40" fill="#E8C75A"/><rect width="${w}" height="${h - 26}" rx="40" fill="#FFE58A"/><path d="M24 26 Q40 14 66 16" stroke="#fff" stroke-width="9" stroke-linecap="round" fill="none" opacity=".8"/></g>`)(0, 0)}`,
  )

/** The cloth in which one sits. */
export const hammockFront = (colour: Colour = 'blue'): Drawing => {
  // Same canvas and same upper corners as `hammockBack`, (92, 130) and (528, 130); both have to
  // change together or the cloth comes apart.
  const { face, edge, pale } = paints[colour]
  const cloth = 'M92 130 Q310 330 528 130 Q560 250 470 318 Q310 400 150 318 Q60 250 92 130Z'
  // Longer than the cloth at both ends, as the clip path trims them to its outline.
  const stripes = [0, 1, 2, 3, 4].map(
    (i) =>
      `<path d="M${116 + i * 88} 90 Q${150 + i * 74} 260 ${140 + i * 78} 420 H${184 + i * 78} Q${196 + i * 74} 260 ${160 + i * 88} 90Z" fill="#fff"/>`,
  )
  return drawn(
    620,
    440,
    `<clipPath id="hammock"><path d="${cloth}"/></clipPath><path d="${cloth}" fill="${face}"/><g clip-path="url(#hammock)">${stripes.join('')}<path d="M424 90 Q418 260 418 420 H640 V90Z" fill="${edge}" opacity=".22"/></g><path d="M92 130 Q310 330 528 130" stroke="${pale}" stroke-width="14" fill="none" stroke-linecap="round"/>`,
  )
}

/** A board on the wall with things on it: each has a width, and stands on the board. */
export const shelf =
  (...things: [name: string | Drawing, size: number][]): Drawing =>
  (w, h) => {
    // The lowest 56 are for the board and its brackets.
    const top = h - 56
    // What is left between margins of 30 is shared among the gaps. With a width of 600 and things
    // of 100, 200 and 120, each gap is 60 and they start at 30, 190 and 450. Things wider than the
    // board together make it negative and overlap.
    const free = w - 60 - things.reduce((sum, [, size]) => sum + size, 0)
    let x = 30
    // `x` moves on with each thing, so they have to be placed in order, from left to right.
    const standing = things.map(([thing, size]) => {
      // The picture reaches 6 hundredths of its size below the board's top, so the thing does not
      // seem to float.
      const one = at(x, top - size * 0.94, size, size, typeof thing === 'string' ? pictogram(thing) : thing)(0, 0)
      // A single thing has no gap; `Math.max` avoids dividing by zero, and it stands at the left
      // margin.
      x += size + free / Math.max(1, things.length - 1)
      return one
    })
    const bracket = (bx: number) =>
      `<path d="M${bx} ${top + 20} V${h} Q${bx + 36} ${h - 4} ${bx + 40} ${top + 20}Z" fill="${wood.edge}"/>`
    return `<rect x="14" y="${top + 26}" width="${w - 8}" height="20" rx="10" fill="#C98A56" opacity=".3"/>${bracket(w * 0.14)}${bracket(w * 0.8)}<rect y="${top}" width="${w}" height="32" rx="14" fill="${wood.edge}"/><rect y="${top - 2}" width="${w}" height="25" rx="12" fill="${wood.face}"/><path d="M20 ${top + 5} H${w - 24}" stroke="${wood.light}" stroke-width="6" stroke-linecap="round"/>${standing.join('')}`
  }

/** Rings of cloth on the floor, where somebody stands. */
export const rug = (...colours: string[]): Drawing =>
  drawn(
    600,
    180,
    `<ellipse cx="304" cy="98" rx="296" ry="80" fill="#A5694F" opacity=".3"/>${colours.map((fill, i) => `<ellipse cx="300" cy="88" rx="${296 - i * 50}" ry="${80 - i * 14}" fill="${fill}"/>`).join('')}`,
  )
