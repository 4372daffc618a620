import type { NodesOf } from '../../../../core/layout/layout'
import type { Node } from '../../../../engine/node'
import type { Image } from '../../../../engine/nodes/image'
import { sound } from '../../../../engine/sound/sound'
import { chain, type Step, tween } from '../../../../engine/tween'
import { BoxStore } from '../../../../model/mini_game/qlSprite/BoxStore'
import type { BoxReward } from '../../../../model/mini_game/qlSprite/records'
import { BOXES_USED_UP } from '../../../../model/mini_game/qlSprite/SeedlingCare'
import { openPage } from '../../../../model/open_page'
import type { qlOne } from '../../../../ui/mini_game/qlSprite/qlOne'
import { click } from '../care/click'

/** Where the boxes stand. */
const PLACES = [
  { x: 273, y: 988 },
  { x: 520, y: 660 },
  { x: 1500, y: 800 },
]
const SWINGS = Array.from({ length: 8 }, (_, i): Step<Image> => [{ rotation: i % 2 ? -8 : 8 }, 60])

/** Boxes that the seedling gives for good care: at most three a visit. */
export class Gifts {
  private readonly store = new BoxStore()
  /** All of this visit, opened ones too; each has the place of its number. */
  private boxes: BoxReward[] = []
  private readonly pictures: Image[]

  constructor(private readonly page: Node & NodesOf<typeof qlOne>) {
    this.pictures = [page.bx1, page.bx2, page.bx3]
    for (const [i, picture] of this.pictures.entries()) picture.on('click', page, () => this.onBxClick(i))
  }

  /** Brings those back that were not opened. */
  async restore() {
    const boxes = await this.page.still(this.store.restore())
    // Something may have been earned meanwhile.
    this.boxes = [...boxes, ...this.boxes].slice(0, PLACES.length)
    for (let i = 0; i < this.boxes.length; i++) this.show(i)
  }

  earn(box: BoxReward | null | undefined) {
    if (!box?.items?.length || this.boxes.length >= PLACES.length) return
    this.boxes.push(box)
    this.store.add(box, this.boxes)
    this.show(this.boxes.length - 1)
  }

  /** What became of a box that the child opened. One that nobody took comes back. */
  readonly OnReceiveBox = (boxId: number, isGone: boolean) => {
    if (boxId === BOXES_USED_UP) {
      this.boxes = []
      for (const picture of this.pictures) picture.visible = false
      return void this.store.clear()
    }
    if (isGone) return void this.store.remove(boxId)
    const index = this.boxes.findIndex((box) => box.boxId === boxId)
    if (index >= 0) this.pictures[index].visible = true
  }

  private show(index: number) {
    const picture = this.pictures[index]
    picture.visible = true
    const rock = () => chain<Image>(picture, [...SWINGS, [{ rotation: 0 }, 30]])
    tween<Image>(picture, PLACES[index], 500, { done: rock })
  }

  private async onBxClick(index: number) {
    const box = this.boxes[index]
    if (!box) return
    this.pictures[index].visible = false
    click()
    if (await openPage('box_reward', { boxId: box.boxId, index })) sound.play('ql_sprite/sound/37_elf_level1.wav')
    else this.pictures[index].visible = true
  }
}
