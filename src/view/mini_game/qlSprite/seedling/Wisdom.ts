import type { NodesOf } from '../../../../core/layout/layout'
import { getRandom } from '../../../../core/tools/random'
import { circOut } from '../../../../engine/ease'
import type { Image } from '../../../../engine/nodes/image'
import { sound } from '../../../../engine/sound/sound'
import { chain } from '../../../../engine/tween'
import type { QoSkeleton } from '../../../../runtime/QoSkeleton'
import type { qlOne } from '../../../../ui/mini_game/qlSprite/qlOne'
import { showOnce } from '../care/room/Actor'

/** The middle of the badge, on the stage. */
const BADGE = { x: 260, y: 150 }
const BEAT = 500

/** Wisdom that flies from the seedling to its badge, a wave every now and then. */
export class Wisdom {
  private readonly starts: { x: number; y: number }[]

  constructor(private readonly nodes: NodesOf<typeof qlOne>) {
    this.starts = this.icons.map(({ x, y }) => ({ x, y }))
  }

  /** Four or five of them, one after the other. */
  playZhzAni() {
    const count = getRandom(5, 4)
    for (let i = 0; i < count; i++) this.fly(i)
  }

  private get icons(): Image[] {
    return [1, 2, 3, 4, 5].map((n) => this.nodes[`icon${n}`] as Image)
  }

  private fly(index: number) {
    const { nodes } = this
    const icon = this.icons[index]
    const { x, y } = this.starts[index]
    const land = () => {
      icon.alpha = 0
      icon.pos(x, y)
      showOnce(nodes[`starSke${index + 1}`] as QoSkeleton, 'idle')
      sound.play('ql_sprite/sound/37_elf_level1.wav')
    }
    chain<Image>(icon, [
      [{ y: y - 10, alpha: 1 }, 300, { ease: circOut, delay: index * BEAT }],
      [{ y }, 300],
      [nodes.map.fromStage(BADGE.x, BADGE.y), 400, { done: land }],
    ])
  }
}
