import type { NodesOf } from '../../../core/layout/layout'
import type { Node } from '../../../engine/node'
import type { nibos_mall_main } from '../../../ui/mini_game/nibos_mall/nibos_mall_main'

/** The mall's main screen, for those who look after a part of it. */
export type MallNodes = Node & NodesOf<typeof nibos_mall_main>
