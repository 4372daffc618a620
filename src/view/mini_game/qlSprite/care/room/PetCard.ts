import type { NodesOf } from '../../../../../core/layout/layout'
import { log } from '../../../../../core/tools/log'
import type { qlInfo } from '../../../../../model/mini_game/qlSprite/qlInfo'
import type { publicWnd } from '../../../../../ui/mini_game/qlSprite/care/publicWnd'

/** The ring's radius, and the two ends of the gap at its foot, in degrees. */
const radius = 110
const GAP = { from: 35, to: 150 }
const WHITE = { fillColor: '#FFFFFF' }

/** What the pet has learnt: its ring and level, and the card that tells all about it. */
export class PetCard {
  constructor(
    private readonly nodes: NodesOf<typeof publicWnd>,
    private readonly pet: () => qlInfo,
  ) {}

  /** Shows the last that the server told; before it has, all stays as it is. */
  initWndInfo() {
    const { nodes } = this
    const pet = this.pet().getSpriteInfo()
    const limit = this.pet().getLevelLimit()
    if (!pet || !limit) return
    nodes.lvLab.text = `${pet.level ?? ''}`
    nodes.nameLab.text = pet.name ?? ''
    nodes.dateLab.text = pet.birthday ?? ''
    nodes.starCount.text = nodes.starNum.text = `${pet.star ?? 0}`
    const span = (limit.nextWisdom ?? Number.NaN) - (limit.wisdom ?? 0)
    const progress = Math.max((pet.wisdom ?? 0) - (limit.wisdom ?? 0), 0)
    const rows = [
      [nodes.labBlue, nodes.proBlue, progress, span],
      [nodes.labOrange, nodes.proOrange, pet.hunger, limit.hunger],
      [nodes.labRed, nodes.proRed, pet.mood, limit.mood],
      [nodes.labCyan, nodes.proCyan, pet.clean, limit.clean],
      [nodes.labYellow, nodes.proYellow, pet.weary, limit.weary],
    ] as const
    for (const [text, bar, value = 0, most = 100] of rows) {
      text.text = `${Math.floor(value)}/${Number.isNaN(most) ? '' : most}`
      bar.width = nodes.proImg.width * Math.min(value / most || 0, 1)
    }
    this.changeSpirit(pet.level ?? 0, progress, span)
  }

  private changeSpirit(level: number, progress: number, span: number) {
    const { nodes } = this
    nodes.level.value = level
    this.drawRing(progress, span)
    if (nodes.sp.curAniName !== 'head_stand') nodes.sp.play('head_stand', true)
  }

  /** Fills the ring from its lower left over the top to its lower right. */
  private drawRing(progress: number, span: number) {
    const { masks } = this.nodes
    const [x, y] = [masks.width / 2, masks.height / 2]
    masks.clear()
    if (progress === span) return void masks.drawCircle(x, y, radius, WHITE)
    if (!progress || !span) return log('接口数据不足,无法计算出当前数值与度数')
    const grown = (progress / span) * 360 * (1 - Math.abs(GAP.from - GAP.to) / 360)
    masks.drawPie(x, y, radius, GAP.from, Math.min(grown + GAP.to, GAP.from + 360), WHITE)
  }
}
