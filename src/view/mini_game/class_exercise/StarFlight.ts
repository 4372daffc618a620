import { clock } from '../../../clock/clock'
import { getIsOther } from '../../../core/tools/device'
import { debug } from '../../../core/tools/log'
import { cubicIn } from '../../../engine/ease'
import type { Node } from '../../../engine/node'
import { sound } from '../../../engine/sound/sound'
import { stopTweens, tween } from '../../../engine/tween'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { CAniTool, SPEED_LEVEL } from '../../../runtime/CAniTool'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import type { Settled } from '../../../ui/mini_game/class_exercise/settlement'

/** Ms from the opening of the page until the stars show. */
const BEFORE = 1200
const FLIGHT = 1200
/** From the start of one star to that of the next. */
const GAP = 100
/** The counter begins to rock shortly before the first star is there. */
const ROCKS = 1000
/** Wide screens have less room above. */
const HIGHER = 100

/** Longer names are cut. */
const NAME = 5

type Nodes = Pick<
  Settled,
  'aniBox' | 'headBox' | 'imgHead' | 'playName' | 'infoBoard' | 'starNum' | 'kacaoStar' | 'imgBox'
>

/** The stars of a play: they lie on the board, then fly to those that the child has already. */
export class StarFlight {
  constructor(
    private readonly nodes: Nodes,
    private readonly chime: string,
  ) {
    if (getIsOther()) for (const node of this.corner) node.y -= HIGHER
  }

  /** `landed` is called when the last one is there. */
  start(open: ParamRespOpenUI, won: number, total: number, landed: () => void) {
    clock.once(BEFORE, this.nodes.aniBox, () => {
      this.initHead(open)
      this.fly(won, total, landed)
    })
  }

  private get corner(): Node[] {
    const { headBox, infoBoard, kacaoStar } = this.nodes
    return [headBox, infoBoard, kacaoStar]
  }

  private fly(won: number, total: number, landed: () => void) {
    const { imgBox, kacaoStar, starNum } = this.nodes
    // There are places for some of them only; the last one brings the rest along.
    const stars = imgBox.children.slice(0, won)
    let count = total - won
    starNum.text = `${count}`
    const { x, y } = kacaoStar.parent!.toStage(kacaoStar.x, kacaoStar.y)
    const there = imgBox.fromStage(x, y)
    clock.once(ROCKS, kacaoStar, () => CAniTool.share(kacaoStar, SPEED_LEVEL.medium))
    for (const [i, star] of stars.entries()) {
      const isLast = i === stars.length - 1
      star.visible = true
      const done = () => {
        sound.play(this.chime)
        star.visible = false
        count = isLast ? total : count + 1
        starNum.text = `${count}`
        if (isLast) this.end(landed)
      }
      const way = { ease: cubicIn, delay: GAP * (i + 1), done }
      tween(star, { ...there, scaleX: 0.1, scaleY: 0.1 }, FLIGHT, way)
    }
  }

  /** The child's own stars leave over the screen's edge. */
  private end(landed: () => void) {
    const { kacaoStar } = this.nodes
    stopTweens(kacaoStar)
    kacaoStar.rotation = 0
    landed()
    for (const node of this.corner) tween(node, { y: node.y - 800 }, 1500, { delay: 2000 })
  }

  private async initHead(open: ParamRespOpenUI) {
    const { imgHead, playName } = this.nodes
    const { name, avatar } = CGameInfo.instance().getUserInfo()?.data ?? {}
    const isKnown = !!name && !!avatar
    playName.text = isKnown ? (name.length > NAME ? `${name.slice(0, NAME - 1)}...` : name) : '---'
    for (const node of this.corner) node.visible = true
    if (!isKnown) return debug('头像加载出错, 使用默认头像')
    try {
      const path = await imgHead.still(open.loadURLImage(avatar))
      const { width, height, skin } = imgHead
      imgHead.once('failed', this, () => (imgHead.skin = skin))
      imgHead.once('loaded', this, () => cover(imgHead, width, height))
      imgHead.skin = path
    } catch {
      debug('头像加载出错, 使用默认头像')
    }
  }
}

/** Fills a place with a picture, whose middle is seen. */
function cover(picture: Nodes['imgHead'], width: number, height: number) {
  const { naturalWidth, naturalHeight } = picture
  if (!naturalWidth || !naturalHeight) return
  const scale = Math.max(width / naturalWidth, height / naturalHeight)
  picture.size(naturalWidth * scale, naturalHeight * scale)
  picture.pos((width - picture.width) / 2, (height - picture.height) / 2)
}
