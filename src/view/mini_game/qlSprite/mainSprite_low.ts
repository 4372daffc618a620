/*
 * Gives HomePage the settings of the painted home, whose draw swaps four background pictures and
 * plays no animation.
 */
import { mainSprite_low as layout } from '../../../ui/mini_game/qlSprite/mainSprite_low'
import { inMain } from '../../../ui/mini_game/qlSprite/map_nodes'
import { HomePage } from './map/HomePage'

/** The grown pet's home on slow devices: the same land, painted. */
export class mainSprite_low extends HomePage(layout, ({ bg1, bg2, bg3, bg4 }) => ({
  page: 'mainSprite_low',
  asks: [1000, 5000],
  overlay: 0,
  draw(time, isAsleep) {
    for (const [i, image] of [bg1, bg2, bg3, bg4].entries()) image.skin = inMain(`houjing_${time}_0${i + 1}_low.jpg`)
    // Has to come after the loop, which gives bg3 its waking picture.
    if (isAsleep) bg3.skin = inMain(`houjing_${time}_03_sleep_low.jpg`)
  },
})) {}
