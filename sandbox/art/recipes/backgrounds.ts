import type { Recipes } from '../book.ts'
import { cloudCover, fullCloud } from '../kit/clouds.ts'
import { at, type Drawing, layers } from '../kit/drawing.ts'
import { picture } from '../kit/picture.ts'
import { scene, sky } from '../kit/scene.ts'

/** Banks of clouds along the lower edge; the lower layers of pages are hidden, so there is sky behind them. */
const cloudBank =
  (rows: number): Drawing =>
  (w, h) =>
    layers(
      sky(),
      ...Array.from({ length: rows * 5 }, (_, i) => {
        const [column, row] = [i % 5, Math.floor(i / 5)]
        const size = 620 + ((i * 37) % 5) * 30
        const x = (column / 4) * w - size / 2 + (row % 2 ? 130 : 0)
        return at(x, h - 170 * (rows - row) - 110, size, size * 0.6, fullCloud)
      }),
    )(w, h)

const meadow = scene({ season: 'summer', ground: 260 })

/** Tablets have their own height; cheap devices get pictures of half the size, which their pages draw at scale 2. */
const sets = (folder: string, scale: number): Recipes => {
  const sized = (w: number, h: number, draw: Drawing) => picture(w * scale, h * scale, zoomed(scale, w, h, draw))
  return {
    [`${folder}/bg_sky.jpg`]: sized(2048, 1640, scene({ ground: 240 })),
    [`${folder}/bg_cloud_1.png`]: sized(2048, 1640, cloudBank(1)),
    [`${folder}/bg_cloud_1_pc.png`]: sized(1920, 1280, cloudBank(1)),
    [`${folder}/bg_cloud_2.png`]: sized(2048, 1640, cloudBank(2)),
    [`${folder}/bg_cloud_2_pc.png`]: sized(1920, 1280, cloudBank(2)),
    [`${folder}/bg_grass.png`]: sized(2048, 1640, meadow),
    [`${folder}/bg_grass_pc.png`]: sized(1920, 1280, meadow),
  }
}

const zoomed =
  (scale: number, w: number, h: number, draw: Drawing): Drawing =>
  () =>
    `<g transform="scale(${scale})">${draw(w, h)}</g>`

/** `chang_1920_2` is spelt so where it is asked for. */
const transition = { close: ['change_1920_1', 'change_2048_1'], open: ['chang_1920_2', 'change_2048_2'] }

export default {
  ...sets('pages/background_image', 1),
  ...sets('pages/background_image_small', 0.5),
  'pages/main_ui/spine/zcdh.sk': cloudCover(transition),
  'pages/main_ui/spine_small/zcdh.sk': cloudCover(transition, 250, 0.25),
} satisfies Recipes
