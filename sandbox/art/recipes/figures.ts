import type { Recipes } from '../book.ts'
import { figure } from '../kit/figure.ts'

/** The three friends as they are, for trying things out. */
export default {
  'figures/fox.sk': figure('fox'),
  'figures/bear.sk': figure('bear'),
  'figures/panda.sk': figure('panda'),
} satisfies Recipes
