import type { Recipes } from '../book.ts'
import { at, type Drawing, layers } from '../kit/drawing.ts'
import { cloudCover, fullCloud } from '../kit/land/clouds.ts'
import { meadow, sky } from '../kit/land/scene.ts'
import { picture } from '../kit/picture.ts'

/** Banks of clouds along the lower edge. */
const cloudBank =
  (rows: number): Drawing =>
  (w, h) =>
    layers(
      ...Array.from({ length: rows * 5 }, (_, i) => {
        const [column, row] = [i % 5, Math.floor(i / 5)]
        const size = 620 + ((i * 37) % 5) * 30
        const x = (column / 4) * w - size / 2 + (row % 2 ? 130 : 0)
        return at(x, h - 170 * (rows - row) - 110, size, size * 0.6, fullCloud)
      }),
    )(w, h)

/**
 * A sky that is stretched, and what rests on its lower edge before it: strips, as all of them stay in memory. Tablets
 * have their own height; cheap devices get pictures of half the size, which their pages draw at scale 2.
 */
const sets = (folder: string, scale: number): Recipes => {
  const place = (name: string, strip: number, draw: Drawing): Recipes => ({
    [`${folder}/${name}.png`]: lower(2048, 1640, strip, scale, draw),
    [`${folder}/${name}_pc.png`]: lower(1920, 1280, strip, scale, draw),
  })
  return {
    // Between the shapes of both stages, so that its clouds look well on each.
    [`${folder}/bg_sky.jpg`]: lower(2048, 1280, 1280, 0.5, sky()),
    ...place('bg_cloud_1', 290, cloudBank(1)),
    ...place('bg_cloud_2', 460, cloudBank(2)),
    ...place('bg_grass', 400, meadow({ season: 'summer', ground: 260 })),
  }
}

/** The lower part of a place. */
const lower = (w: number, h: number, strip: number, scale: number, draw: Drawing) =>
  picture(w * scale, strip * scale, () => `<g transform="scale(${scale}) translate(0 ${strip - h})">${draw(w, h)}</g>`)

/** `chang_1920_2` is spelt so where it is asked for. */
const transition = { close: ['change_1920_1', 'change_2048_1'], open: ['chang_1920_2', 'change_2048_2'] }

export default {
  ...sets('pages/background_image', 1),
  ...sets('pages/background_image_small', 0.5),
  'pages/main_ui/spine/zcdh.sk': cloudCover(transition),
  'pages/main_ui/spine_small/zcdh.sk': cloudCover(transition, 250, 0.25),
} satisfies Recipes
