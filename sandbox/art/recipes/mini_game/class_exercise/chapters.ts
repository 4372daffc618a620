/*
 * Builds what the list of maps is drawn with: tabs, tags, a progress bar, the locked and the
 * clouded card, the sleeping companion and the light behind a prize. `BAR` comes from the
 * interface's plan, so the empty bar has the width that the layout counts on. The bar and its
 * filling share a height of 40 and a corner of 20 and have to change together. `glow` is the same
 * drawing as `shine`, fainter and smaller.
 */
import { BAR } from '../../../../../src/ui/mini_game/class_exercise/plans.ts'
import type { Recipes } from '../../../book.ts'
import { disc, tag } from '../../../kit/controls/controls.ts'
import { at, type Drawing, faded, layers } from '../../../kit/drawing.ts'
import { clip, keys, skeleton } from '../../../kit/motion/skeleton.ts'
import { type Colour, paints } from '../../../kit/palette.ts'
import { pet } from '../../../kit/pet/pet.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { picture } from '../../../kit/picture.ts'
import { area, cloud } from '../../../kit/shapes.ts'
import { shine } from '../../../kit/things/chest.ts'

const win = (name: string) => `class_exercise/page/win/${name}.png`

/** A folder's tab: its lower edge meets what it belongs to. */
const tab = (colour: Colour): Drawing => {
  // Both colours come from one paint. The edge reaches down to y 94 and the face to 86, so 8 of
  // the darker colour shows below as thickness; the face must be painted second.
  const { face, edge } = paints[colour]
  return layers(
    at(4, 6, 152, 88, area(edge, 34)),
    at(4, 4, 152, 82, area(face, 34)),
    at(24, 14, 112, 10, area('#fff', 5, 0.35)),
  )
}

/** Clouds over a card whose map isn't there yet. */
const covered: Drawing = layers(
  at(6, 8, 408, 596, area('#CFEAFB', 70)),
  at(-10, 40, 300, 190, cloud(0.9)),
  at(150, 150, 290, 184, cloud(1)),
  at(-20, 300, 320, 200, cloud(0.95)),
  at(120, 420, 320, 200, cloud(1)),
)

/** The companion sleeps there, and wakes when the map opens. */
const sleeper = () => {
  // One box for both poses, so the pet stays in its place when one replaces the other. The origin
  // lies 14 above the box's lower edge.
  const look = (draw: Drawing) => ({ x: -120, y: -226, width: 240, height: 240, draw })
  // `awake` rests at alpha 0 because `play2`, the sleeping clip, has no track for it. In `play`
  // the two poses change over at 120 of 480: `asleep` reaches 0 there and `awake` reaches 1, while
  // `zzz` is hidden from the start. The clip ends with the pet awake, so it isn't one to repeat.
  return skeleton({
    parts: {
      asleep: { look: look(pet({ mood: 'asleep' })) },
      awake: { alpha: 0, look: look(pet({ mood: 'laughing', pose: 'cheer' })) },
      zzz: { x: 96, y: -190, look: { x: -40, y: -40, width: 80, height: 80, draw: pictogram('zzz') } },
    },
    clips: {
      play2: clip(3000, { 'asleep.scaleY': [0.96, 1, 0.96], 'zzz.y': [0, -22, 0], 'zzz.alpha': [0.4, 1, 0.4] }),
      play: clip(480, {
        'asleep.alpha': keys([0, 1], [120, 0, 'jump']),
        'awake.alpha': keys([0, 0, 'jump'], [120, 1]),
        'awake.y': [0, -50, 0],
        'zzz.alpha': [0, 0],
      }),
    },
  })
}

/** The list of maps, and what was in a box. */
export default {
  [win('img_tab')]: picture(160, 100, tab('orange')),
  [win('img_tab_select')]: picture(160, 100, tab('blue')),
  [win('help')]: picture(110, 116, disc('red-question-mark')),
  [win('sound')]: picture(144, 150, disc('speaker-high-volume')),
  [win('point')]: picture(28, 28, pictogram('star')),
  [win('bar')]: picture(BAR, 40, area('#FFE3E8', 20)),
  [win('bar_full')]: picture(60, 40, area('#FF8FA3', 20)),
  [win('img_in')]: picture(220, 84, tag('在这里', 'green')),
  [win('img_perfect')]: picture(220, 84, tag('满心', 'purple')),
  [win('img_icon_complete')]: picture(220, 84, tag('完成啦', 'blue')),
  [win('closed')]: picture(
    420,
    620,
    at(8, 8, 404, 592, area('#E6EEF3', 70, 0.72)),
    at(140, 66, 140, 140, pictogram('locked')),
  ),
  [win('img_cloud')]: picture(420, 620, covered),
  'class_exercise/spine/shuijiao.sk': sleeper(),
  [win('shine')]: picture(660, 660, shine),
  [win('glow')]: picture(220, 220, faded(0.8, shine)),
} satisfies Recipes
