/*
 * Lays a coloured screen with a musical note over the pictogram of a television.
 */
import { at, share } from '../drawing.ts'
import { pictogram } from '../pictograms.ts'
import { picture } from '../picture.ts'

/** The pet's television, which tells stories. */
export function television(screen: string) {
  // The pictogram stays square and centred, 150 wide from x 10; the screen's fixed numbers fit
  // only that size.
  return picture(
    170,
    150,
    share(0, 0, 1, 1, pictogram('television')),
    at(
      26,
      50,
      86,
      66,
      (w, h) => `<rect width="${w}" height="${h}" rx="12" fill="${screen}"/>`,
      share(0.2, 0.14, 0.6, 0.72, pictogram('musical-note')),
    ),
  )
}
