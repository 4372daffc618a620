import { tales } from '../../../service/tales.ts'
import type { Recipes } from '../../book.ts'
import { voice } from '../../kit/sounds.ts'

/** The stories that the service hands out, as the pet tells them. */
export default Object.fromEntries(
  tales.map(({ id, words }) => [`sounds/stories/${id}.wav`, voice(words)]),
) satisfies Recipes
