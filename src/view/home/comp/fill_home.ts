import type { Node } from '../../../engine/node'
import { HomeData } from '../../../model/home/HomeData'
import { fitInto } from '../../../runtime/fit'

/** What lies above a tab's content and below it: the subjects, and the tabs. */
const AROUND = { wide: { above: 140, below: 190 }, pad: { above: 190, below: 270 } }

const around = () => AROUND[HomeData.instance().isIpad ? 'pad' : 'wide']

/** Shows a tab's content as large as there is room. It needs so many rows, and perhaps columns, of its own. */
export const fillHome = (node: Node, rows: number, columns?: number) => fitInto(node, { ...around(), rows, columns })
