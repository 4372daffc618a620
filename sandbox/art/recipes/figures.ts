import type { Recipes } from '../book.ts'
import { puppet } from '../kit/motion/puppet.ts'

/** The three friends as they are, for trying things out. */
export default {
  'figures/fox.sk': puppet('fox'),
  'figures/bear.sk': puppet('bear'),
  'figures/panda.sk': puppet('panda'),
} satisfies Recipes
