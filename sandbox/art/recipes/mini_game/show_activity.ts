/*
 * Builds a gift box that sways and opens, and the small pictures around it. On opening, the box
 * shakes, swells to 1.3 and shrinks to 0 while the sparkles come up to full alpha in its place.
 * The box is drawn upwards from the middle of its bottom edge, so squashing it keeps it on the
 * ground.
 */
import type { Recipes } from '../../book.ts'
import { code } from '../../kit/code.ts'
import { moves, shown } from '../../kit/motion/moving.ts'
import { clip, skeleton } from '../../kit/motion/skeleton.ts'
import { pet } from '../../kit/pet/pet.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { arrow } from '../../kit/shapes.ts'

const art = (name: string) => `game_res/show_activity/page/${name}.png`
/**
 * All prizes share this 130 square; pictures of another size are written out in the table.
 */
const thing = (icon: string) => picture(130, 130, pictogram(icon))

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
  [art('popper')]: picture(170, 170, pictogram('party-popper')),
  [art('star')]: thing('star'),
  [art('ticket')]: thing('admission-tickets'),
  [art('noodles')]: thing('spaghetti'),
  [art('towel')]: thing('soap'),
  [art('chest')]: thing('wrapped-gift'),
  [art('pet')]: picture(300, 300, pet({ mood: 'happy', pose: 'wave' })),
  [art('arrow')]: picture(110, 90, arrow(0, '#27C46B')),
  [art('code')]: picture(210, 210, code),
} satisfies Recipes
