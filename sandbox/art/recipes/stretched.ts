import { allControls } from '../../../src/component/look/controls.ts'
import type { Recipes } from '../book.ts'
import { stretching } from '../kit/controls/controls.ts'

/** The controls that all pages share. */
export default Object.fromEntries(
  allControls.map(({ control, colour, skin }) => [skin, stretching(control, colour)]),
) satisfies Recipes
