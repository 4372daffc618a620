import type { Node } from '../../../engine/node'
import { CZinnyImage } from '../../../runtime/CZinnyImage'

const NAME = 'mAddImgBg'

/** Lays one of five pictures behind a page, another one each time; the first and the last are rarer. Gives its node. */
export function showBackground(page: Node): CZinnyImage {
  const picture = 1 + Math.round(Math.random() * 4)
  const image = page.childByName<CZinnyImage>(NAME) ?? new CZinnyImage()
  image.skin = `new_sudoku/main_page/sudu_bg_00${picture}.jpg`
  if (image.parent) return image
  Object.assign(image, { name: NAME, zOrder: -99, left: 0, right: 0, top: 0, bottom: 0 })
  return page.addChild(image)
}
