import { tales } from '../../../../service/state/mini_game/qlSprite/tales.ts'
import type { Recipes } from '../../../book.ts'
import { voice } from '../../../kit/sound/sounds.ts'

/** The stories that the service hands out, as the pet tells them. */
export default Object.fromEntries(
  tales.map(({ id, words }) => [`sounds/stories/${id}.mp3`, voice(words)]),
) satisfies Recipes
