/*
 * Supplies the gift animation for a finished stage and the still pictures of what can come out of
 * it. In `open` the gift shakes from side to side, swells to 1.3 and shrinks to nothing, while the
 * light behind that moment rises from an alpha of 0 to 1. The light starts at 0 so that it stays
 * unseen during `idle`, which moves only the gift.
 */
import type { Recipes } from '../book.ts'
import { drawn } from '../kit/land.ts'
import { moves, shown } from '../kit/moving.ts'
import { pet } from '../kit/pet.ts'
import { pictogram } from '../kit/pictograms.ts'
import { picture } from '../kit/picture.ts'
import { arrow } from '../kit/shapes.ts'
import { clip, skeleton } from '../kit/skeleton.ts'

const art = (name: string) => `game_res/show_activity/page/${name}.png`
const thing = (icon: string) => picture(130, 130, pictogram(icon))

/** Looks like a code for a phone's camera, and leads nowhere. */
const code = drawn(
  210,
  210,
  Array.from({ length: 441 }, (_, i) => {
    // Cells are counted row by row, so i = 22 is column 1 of row 1.
    const [x, y] = [i % 21, Math.floor(i / 21)]
    // True in the 8 by 8 blocks at three corners; the last test leaves out the lower right one.
    const corner = [x, 20 - x].some((a) => a < 8) && [y, 20 - y].some((b) => b < 8) && !(x > 12 && y > 12)
    // Distances to the nearest edge, so one test below serves all three corners: column 20 counts
    // as 0.
    const [cx, cy] = [Math.min(x, 20 - x), Math.min(y, 20 - y)]
    // A corner gets a dark ring at 0 and 6 and a dark 3 by 3 core at 2 to 4, and its cells at 7
    // stay light. Elsewhere plain arithmetic decides, so the pattern is the same on every run: in
    // row 0, column 10 gives 70 % 5 = 0 and is dark, column 9 gives 63 % 5 = 3 and is light.
    const isDark = corner
      ? cx < 7 && cy < 7 && (cx % 6 === 0 || cy % 6 === 0 || (cx > 1 && cx < 5 && cy > 1 && cy < 5))
      : (x * 7 + y * 11 + x * y) % 5 < 2
    return isDark ? `<rect x="${x * 10}" y="${y * 10}" width="10" height="10" fill="#36515B"/>` : ''
  }).join(''),
)

/** The gift for a finished stage. */
export default {
  'game_res/show_activity/spine/lihe.sk': skeleton({
    parts: {
      gift: { look: { x: -170, y: -340, width: 340, height: 340, draw: pictogram('wrapped-gift') } },
      light: shown(0, -170, 420, 420, pictogram('sparkles'), { alpha: 0 }),
    },
    clips: {
      idle: moves.sway('gift'),
      open: clip(1100, {
        'gift.rotation': [0, -8, 8, -8, 8, 0, 0],
        'gift.scaleX': [1, 1, 1, 1, 1.15, 1.3, 0],
        'gift.scaleY': [1, 1, 1, 1, 0.9, 1.3, 0],
        'light.alpha': [0, 0, 0, 0, 0.4, 1, 1],
      }),
    },
  }),
  [art('star')]: thing('star'),
  [art('ticket')]: thing('admission-tickets'),
  [art('noodles')]: thing('spaghetti'),
  [art('towel')]: thing('soap'),
  [art('chest')]: thing('wrapped-gift'),
  [art('pet')]: picture(300, 300, pet({ mood: 'happy', pose: 'wave' })),
  [art('arrow')]: picture(110, 90, arrow(0, '#27C46B')),
  [art('code')]: picture(210, 210, code),
} satisfies Recipes
