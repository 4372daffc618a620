import type { Recipes } from '../../../../book.ts'
import { at, type Drawing, layers, round, share } from '../../../../kit/drawing.ts'
import { drawn, onGround } from '../../../../kit/land/land.ts'
import { plate } from '../../../../kit/pet/care.ts'
import { hammock, shelf, wood } from '../../../../kit/pet/furniture.ts'
import { pet } from '../../../../kit/pet/pet.ts'
import { indoors } from '../../../../kit/pet/room.ts'
import { picture } from '../../../../kit/picture.ts'

/** The table, near enough to lean on: its cloth hangs over the front edge. */
const cloth: Drawing = (w, h) => {
  const top = 'M-60 150 Q1024 -30 2108 150'
  const hem = Array.from({ length: 13 }, (_, i) => `A86 66 0 0 1 ${w + 60 - (i + 1) * 168} ${h - 84}`).join(' ')
  return `<path d="${top} V${h} H-60Z" transform="translate(0 -14)" fill="#fff"/><path d="${top} V${h} H-60Z" fill="#CDEBFA"/><path d="M-60 190 Q1024 8 2108 190" stroke="#fff" stroke-width="10" fill="none" opacity=".8"/><rect y="${h - 130}" width="${w}" height="130" fill="#8CC9E8"/><path d="M-60 ${h - 150} H${w + 60} V${h - 84} ${hem} Z" fill="#E9F7FE"/><path d="M-60 ${h - 150} H${w + 60}" stroke="#fff" stroke-width="12"/>`
}

const dining = (isDay: boolean) =>
  indoors(
    isDay,
    at(1566, 560, 250, 190, shelf(['potted-plant', 96], ['honey-pot', 88])),
    at(0, 764, 2048, 772, cloth),
    at(869, 872, 280, 96, plate),
  )

/** The tub's middle, and half its width and depth at the rim. */
const TUB = { x: 1010, y: 905, rx: 420, ry: 62 }

/** The inside of the tub, seen behind the pet. */
const inside: Drawing = () => {
  const { x, y, rx, ry } = TUB
  const oval = (less: number, dy: number, fill: string) =>
    `<ellipse cx="${x}" cy="${y + dy}" rx="${rx - less}" ry="${ry - less * 0.3}" fill="${fill}"/>`
  return `${onGround(x, 1240, 900, 70)}${oval(0, 0, wood.light)}${oval(24, 3, wood.edge)}${oval(24, 12, '#3FBCE8')}${oval(40, 18, '#6BD6F5')}`
}

/** Its front, with foam that has run over the rim. Its box is 880 wide; the rim's middle lies 65 below its upper edge. */
const front: Drawing = (() => {
  const foam = [
    [70, 84, 30],
    [118, 100, 38],
    [180, 116, 30],
    [232, 126, 36],
    [640, 128, 30],
    [696, 118, 40],
    [756, 104, 32],
    [806, 88, 26],
  ]
  const hoop = (y: number, inset: number) =>
    `<path d="M${24 + inset} ${y} Q440 ${y + 96} ${856 - inset} ${y}" stroke="#8FA9B8" stroke-width="20" fill="none"/><path d="M${28 + inset} ${y - 5} Q400 ${y + 86} ${600 - inset} ${y + 40}" stroke="#C6D8E2" stroke-width="8" fill="none"/>`
  const staves = [110, 220, 330, 440, 550, 660, 770]
    .map((x) => `<path d="M${x} 130 L${round(440 + (x - 440) * 0.84)} 392" stroke="${wood.edge}" stroke-width="6"/>`)
    .join('')
  const body = 'M20 65 A420 62 0 0 0 860 65 L800 330 Q440 452 80 330Z'
  return drawn(
    880,
    420,
    `<path d="${body}" fill="${wood.face}"/><clipPath id="tub"><path d="${body}"/></clipPath><g clip-path="url(#tub)"><path d="M610 60 H880 V420 H570Z" fill="${wood.side}"/><g opacity=".5">${staves}</g>${hoop(206, 14)}${hoop(306, 34)}</g><path d="M20 65 A420 62 0 0 0 860 65" stroke="${wood.light}" stroke-width="22" stroke-linecap="round" fill="none"/><g fill="#DDF3FB">${foam.map(([x, y, r]) => `<circle cx="${x + 3}" cy="${y + 7}" r="${r}"/>`).join('')}</g><g fill="#fff">${foam.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r - 2}"/>`).join('')}</g>`,
  )
})()

/** What stands beside the tub, for what is to be used next. */
const stool = at(1520, 850, 228, 330, (w, h) =>
  layers(
    () => onGround(w * 0.5, h - 20, w * 1.1, 40),
    drawn(
      228,
      330,
      `<path d="M44 70 L22 306 M184 70 L206 306" stroke="${wood.edge}" stroke-width="24" stroke-linecap="round"/><rect y="50" width="228" height="46" rx="22" fill="${wood.edge}"/><rect y="46" width="228" height="38" rx="19" fill="${wood.face}"/><path d="M24 56 H200" stroke="${wood.light}" stroke-width="7" stroke-linecap="round"/>`,
    ),
  )(w, h),
)

const bathroom = (isDay: boolean) =>
  indoors(isDay, at(1566, 560, 250, 190, shelf(['sponge', 88], ['lotion-bottle', 96])), stool, inside)

/** A scene in half its pixels. */
const light = (draw: Drawing) => picture(1024, 768, () => `<g transform="scale(.5)">${draw(2048, 1536)}</g>`)

/** The rooms in which the pet is fed and washed, by day and by night. */
export default {
  'ql_sprite/eat/js_day_bg.jpg': picture(2048, 1536, dining(true)),
  'ql_sprite/eat/js_night_bg.jpg': picture(2048, 1536, dining(false)),
  // It sleeps, and can't come to the table.
  'ql_sprite/eat/js_wujian.png': picture(
    380,
    300,
    at(118, 4, 160, 160, pet({ mood: 'asleep', pose: 'none', feet: false })),
    at(20, 56, 340, 241, hammock()),
  ),
  'ql_sprite/clear/qj_day_bg.jpg': picture(2048, 1536, bathroom(true)),
  'ql_sprite/clear/qj_night_bg.jpg': picture(2048, 1536, bathroom(false)),
  'ql_sprite/clear/qj_day_bg_low.jpg': light(bathroom(true)),
  'ql_sprite/clear/qj_night_bg_low.jpg': light(bathroom(false)),
  'ql_sprite/clear/tub.png': picture(880, 420, front),
  'ql_sprite/clear/plate.png': picture(240, 190, share(0, 0.42, 1, 0.5, plate)),
} satisfies Recipes
