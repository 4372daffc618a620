import { layout } from '../../../core/layout/layout'
import { helpColumn } from '../common_win/parts'

/** The page's pictures are numbered through both helps. */
export const rule = (n: number, y: number) => [`class_exercise/page/class_${n}.png`, y] as const

/** How the castle works. */
export const exercise_help = layout({
  pad: () => helpColumn(1078, [rule(1, 0), rule(2, 861), rule(3, 1719), rule(4, 2580), rule(5, 3438), rule(10, 4298)]),
})
