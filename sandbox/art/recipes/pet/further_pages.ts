import type { Recipes } from '../../book.ts'
import { empty } from '../../kit/drawing.ts'
import { picture } from '../../kit/picture.ts'

/** Figures whose textures may have more than one page, and how many the client asks for. Ours need only one. */
const figures = {
  spine: {
    qingli: 4,
    qingli_xiuxi: 3,
    qingli_qingjie: 3,
    qingli_chi: 2,
    zjm_pubu: 3,
    zjm_shudong: 2,
  },
  '10Spine': { qingli: 2, qingli_1: 7, qingli_2: 2, qingli_shengji: 7 },
}

export default Object.fromEntries(
  Object.entries(figures).flatMap(([folder, pages]) =>
    Object.entries(pages).flatMap(([name, count]) =>
      Array.from({ length: count - 1 }, (_, i) => [`ql_sprite/${folder}/${name}${i + 2}.png`, picture(4, 4, empty)]),
    ),
  ),
) satisfies Recipes
