/*
 * Paints the seaside map page and the four skeletons that belong to it. The page is layered from
 * back to front: sky and sun, sea, island, boats, then the beach, the boardwalk and the things
 * lying on the sand, so moving a line changes what covers what. The boardwalk is one line stroked
 * three times: a shadow 9 lower, a dark base, and narrower dashes whose gaps of 6 let the base
 * show between the planks.
 */
import { shore } from '../../../../../src/ui/mini_game/class_exercise/plans.ts'
import type { Recipes } from '../../../book.ts'
import { at, type Drawing } from '../../../kit/drawing.ts'
import { drawn, onGround, through } from '../../../kit/land/land.ts'
import { sky } from '../../../kit/land/scene.ts'
import { beach, island, lighthouse, palm, sea, starfish } from '../../../kit/land/sea.ts'
import { standing } from '../../../kit/motion/moving.ts'
import { puppet } from '../../../kit/motion/puppet.ts'
import { clip, skeleton } from '../../../kit/motion/skeleton.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { picture } from '../../../kit/picture.ts'
import { cloud } from '../../../kit/shapes.ts'

/**
 * Skeleton outputs of this map; the page itself is written under its full path instead.
 */
const spine = (name: string) => `class_exercise/spine/${name}.sk`

/** Boards laid over the sand. */
const boards =
  (line: string): Drawing =>
  () =>
    `<g fill="none" stroke-linejoin="round"><path d="${line}" transform="translate(0 9)" stroke="#A5694F" stroke-width="104" stroke-linecap="round"/><path d="${line}" stroke="#C98A56" stroke-width="100" stroke-linecap="round"/><path d="${line}" stroke="#E8BC88" stroke-width="92" stroke-dasharray="38 6"/></g>`

/**
 * A whale in three separate parts, so that it can bob while the foam stays still. The jet is seen
 * only during `click`, which starts and ends it at alpha 0; `idle` leaves it alone.
 */
const whale = () => {
  // The size is repeated in the look of the `body` part, so change both together. The belly's
  // lowest point, 208 here, comes to y = 8 in the skeleton, a little under the foam's line at
  // about -4.
  const body = drawn(
    360,
    230,
    '<path d="M300 110 Q330 60 356 70 Q350 108 322 128 Q346 132 352 156 Q322 166 296 146Z" fill="#3E8FCB"/><path d="M12 140 Q10 50 130 48 Q240 48 318 132 Q300 206 170 208 Q24 206 12 140Z" fill="#5BB8FF"/><path d="M14 150 Q60 178 150 176 Q230 174 300 158 Q270 206 170 208 Q34 206 14 150Z" fill="#E9F6FF"/><path d="M60 70 Q96 54 134 56" stroke="#BFE4FF" stroke-width="11" stroke-linecap="round" fill="none"/><ellipse cx="78" cy="122" rx="10" ry="14" fill="#2E3F46"/><circle cx="82" cy="116" r="4.5" fill="#fff"/><ellipse cx="56" cy="146" rx="13" ry="8" fill="#FF9CB0"/><path d="M40 152 Q60 166 84 156" stroke="#2E3F46" stroke-width="5" fill="none" stroke-linecap="round"/><path d="M160 150 Q170 196 206 200 Q204 166 186 148Z" fill="#3E8FCB"/>',
  )
  // The stem starts at (80, 146), which the look's offset of (-80, -140) brings to (0, 6), close
  // to the part's own origin. That is why `scaleY` makes the water shoot up from its foot instead
  // of swelling from the middle.
  const jet = drawn(
    160,
    150,
    '<g stroke="#BFEBFF" stroke-width="16" fill="none" stroke-linecap="round"><path d="M80 146 V70 M80 80 Q76 20 24 34 M80 80 Q84 20 136 34"/></g><g fill="#BFEBFF"><circle cx="20" cy="62" r="9"/><circle cx="140" cy="62" r="9"/><circle cx="80" cy="30" r="9"/></g>',
  )
  // The jet comes before the body and the foam after it, so that the foam can hide the belly. The
  // jet has no parent: when `click` lifts the body by 34, the jet keeps its place at the top of
  // the back.
  return skeleton({
    parts: {
      jet: { x: -60, y: -160, alpha: 0, look: { x: -80, y: -140, width: 160, height: 150, draw: jet } },
      body: { look: { x: -180, y: -200, width: 360, height: 230, draw: body } },
      foam: {
        look: {
          x: -200,
          y: -30,
          width: 400,
          height: 60,
          draw: drawn(
            400,
            60,
            '<path d="M4 26 q24 -20 49 0 t49 0 t49 0 t49 0 t49 0 t49 0 t49 0 t49 0 V60 H4Z" fill="#5ACFE9"/><path d="M4 26 q24 -20 49 0 t49 0 t49 0 t49 0 t49 0 t49 0 t49 0 t49 0" stroke="#fff" stroke-width="8" fill="none" stroke-linecap="round"/>',
          ),
        },
      },
    },
    clips: {
      idle: clip(3200, { 'body.y': [0, -10, 0], 'body.rotation': [-1.5, 1.5, -1.5] }),
      click: clip(1500, {
        'jet.alpha': [0, 1, 1, 0],
        'jet.scaleY': [0.2, 1.1, 1, 0.6],
        'body.y': [0, -34, 0],
        'body.rotation': [0, -5, 0],
      }),
    },
  })
}

/**
 * A sand castle, used by the 'bucket' skeleton with the same 260 by 230. The right tower, its
 * shaded side and its flag repeat the left ones 112 further along, so a change to one has to be
 * made to the other.
 */
const castle = drawn(
  260,
  230,
  `${onGround(134, 212, 230, 28)}<path d="M24 214 Q30 130 66 130 H194 Q230 130 236 214 Q130 228 24 214Z" fill="#E2B56B"/><g fill="#F2CE8A"><path d="M40 206 V90 h24 v-18 h20 v18 h24 V206Z"/><path d="M152 206 V90 h24 v-18 h20 v18 h24 V206Z"/><path d="M92 206 V120 H168 V206Z"/></g><path d="M196 90 h24 V206 h-24Z M84 90 h24 V206 h-24Z" fill="#D9A95C"/><path d="M112 206 V176 a18 18 0 0 1 36 0 V206Z" fill="#A57A3A"/><path d="M74 72 V26 M186 72 V26" stroke="#A5694F" stroke-width="6"/><path d="M76 26 L112 38 L76 52Z" fill="#FF6B5E"/><path d="M188 26 L224 38 L188 52Z" fill="#27C46B"/>`,
)

const boat: Drawing = at(0, 0, 190, 190, pictogram('sailboat'))
/**
 * The boardwalk runs through these points of the imported plan, so it follows them when the plan
 * changes, while palms, shells and the rest have fixed places and may then need moving. It enters
 * at x = -60 because its rounded end reaches 52 further, to -8, and so stays out of the picture.
 * Its last point, (300, 560), lies within the island's box.
 */
const { birth, spots } = shore
/** The seaside. */
export default {
  'class_exercise/page/pupil_2.jpg': picture(
    2048,
    1536,
    at(0, 0, 2048, 470, sky({ clouds: false })),
    () =>
      '<circle cx="1720" cy="330" r="112" fill="#FFF6CF" opacity=".55"/><circle cx="1720" cy="330" r="74" fill="#FFE27A"/>',
    at(520, 240, 240, 150, cloud(0.9)),
    at(1120, 270, 220, 138, cloud(0.8)),
    sea(440),
    at(-150, 400, 800, 169, island),
    at(150, 190, 130, 273, lighthouse),
    at(300, 290, 170, 193, palm),
    at(820, 400, 150, 150, boat),
    at(1760, 420, 120, 120, boat),
    beach('M0 670 Q300 600 760 660 T1500 650 T2048 690', 1536),
    boards(through({ x: -60, y: 800 }, birth, ...spots, { x: 300, y: 560 })),
    at(1880, 560, 190, 215, palm),
    at(20, 960, 230, 260, palm),
    at(1170, 850, 70, 70, starfish),
    at(760, 850, 64, 64, pictogram('spiral-shell')),
    at(1500, 850, 64, 64, pictogram('spiral-shell')),
    at(240, 1080, 80, 80, starfish),
    at(1800, 1060, 250, 283, palm),
    at(1240, 1130, 76, 76, pictogram('spiral-shell')),
    at(300, 1330, 190, 190, pictogram('umbrella-on-ground')),
    at(1120, 1360, 120, 120, pictogram('coconut')),
    at(860, 1330, 84, 84, starfish),
    at(1600, 1370, 130, 130, pictogram('beach-with-umbrella')),
  ),
  [spine('jl')]: whale(),
  [spine('daiji')]: standing(230, 210, pictogram('crab'), 'shake'),
  [spine('bucket')]: standing(260, 230, castle, 'grow'),
  [spine('sailor')]: puppet('koala', { height: 250, clips: { click: 'wave' } }),
} satisfies Recipes
