import type { NodesOf } from '../../../core/layout/layout'
import type { Node } from '../../../engine/node'
import type { List, ListCell } from '../../../engine/nodes/list'
import type { cousel_view } from '../../../ui/record/cousel_view'

/** The named nodes of the camp's page, for those who look after a part of it. */
export type CampNodes = NodesOf<typeof cousel_view> & Node

type CellOf<L> = L extends List<infer F> ? ListCell<F> : never
export type ChapterCell = CellOf<CampNodes['list']>
