import { log } from '../../../core/tools/log'
import type { Node } from '../../../engine/node'
import { CZinnyImage } from '../../../runtime/CZinnyImage'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { worldOf } from '../../../ui/mini_game/sudoku_new/boards'

const NAME = 'mAddImgBg'

/** The number of one of five backgrounds; the first and the last are rarer. */
export const anyBackground = () => 1 + Math.round(Math.random() * 4)

/** Lays one behind a page, another one each time. Gives its node. */
export function showBackground(page: Node): CZinnyImage {
  const image = page.childByName<CZinnyImage>(NAME) ?? new CZinnyImage()
  image.skin = `new_sudoku/main_page/sudu_bg_00${anyBackground()}.jpg`
  if (image.parent) return image
  Object.assign(image, { name: NAME, zOrder: -99, left: 0, right: 0, top: 0, bottom: 0 })
  return page.addChild(image)
}

/** Has the next board's world come while this one is solved: else the child would see that one's behind it. */
export function bringWorld(open: ParamRespOpenUI, scene: number) {
  const world = worldOf(scene)
  if (world) open.loadURLImage(world).catch(log)
}
