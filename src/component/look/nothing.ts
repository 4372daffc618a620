import type { Pick } from '../../core/layout/layout'
import { box, image, label } from '../../core/layout/makers'
import type { All, Named, Tree } from '../../core/layout/tree'
import type { Label } from '../../engine/nodes/label'
import { FitBox } from '../../runtime/FitBox'
import { sized } from './page'
import { wordsOn } from './words'

interface Said<L> {
  text: string
  /** The page's member for the words, if it changes them. */
  label?: L
  /** Who says it; if not said, the one that the lists of lessons have. */
  skin?: string
}

const WHO = 'pages/live_lesson/live_course_v2/nothing.png'

/** So high is what is said; a button may follow below. */
const ROWS = { said: 690, more: 830 }

/** In the place of a list that is empty somebody says so, as large as there is room. It is hidden at first. */
export const nothing = <
  const N extends string,
  const L extends string = never,
  const C extends readonly Tree[] = readonly [],
>(
  v: Pick,
  name: N,
  { text, label: own, skin = WHO }: Said<L>,
  ...more: C
): Tree<Named<N, FitBox> & Named<L, Label> & All<C>> => {
  const u = sized(v)
  const height = u(more.length ? ROWS.more : ROWS.said)
  return box(
    {
      var: name,
      runtime: FitBox,
      room: { above: v(160, 240), below: v(110, 300), rows: height, columns: u(1800) },
      visible: false,
    },
    box(
      { centerX: 0, width: u(1000), height, mouseThrough: true },
      image({ skin, centerX: 0, width: u(537), height: u(560) }),
      label({ ...(own && { var: own }), text, ...wordsOn('blue', u(72)), centerX: 0, y: u(590) }),
      ...more,
    ),
  ) as never
}
