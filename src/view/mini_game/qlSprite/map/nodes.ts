import type { NodesOf } from '../../../../core/layout/layout'
import type { Node } from '../../../../engine/node'
import type { mainSprite } from '../../../../ui/mini_game/qlSprite/mainSprite'
import type { mainSprite_low } from '../../../../ui/mini_game/qlSprite/mainSprite_low'

/** What both homes have, that of strong and that of slow devices. */
export type HomeNodes = Node & Pick<NodesOf<typeof mainSprite>, keyof NodesOf<typeof mainSprite_low>>

/** Places of the world where the pet gets what it needs; each is named by the room behind it. */
export type Spot = 'cleanMode' | 'eatMode' | 'sleepMode'

export interface Point {
  x: number
  y: number
}
