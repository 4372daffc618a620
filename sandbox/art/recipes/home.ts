/*
 * Gives two pictures of the home page: a sky scene with its ground, and a star.
 */
import type { Recipes } from '../book.ts'
import { pictogram } from '../kit/pictograms.ts'
import { picture } from '../kit/picture.ts'
import { scene } from '../kit/scene.ts'

export default {
  'pages/home/bg_sky.png': picture(2048, 1640, scene({ ground: 240 })),
  'pages/home/icon_star.png': picture(96, 96, pictogram('star')),
} satisfies Recipes
