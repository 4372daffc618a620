import type { Node } from '../../../engine/node'
import { stage } from '../../../engine/stage'
import { keepFitting } from '../../../runtime/keep_fitting'

/** What is free of the host's buttons at the stage's top, and so far the work stays from the other edges. */
const CORNERS = 190
const AIR = 30
/** The lowest phones show so many rows of a game; a PC's window may be lower still. */
const ROWS = 916
/** Less isn't worth another place. */
const LEAST = 1.05
/** What the judge button needs beside the work. */
const BESIDE = 440

/**
 * Games are laid out for the lowest phones. Where the stage shows more of them, what the child works with is as large as
 * it can be: beside the judge button, or above it.
 */
export function fitWork(page: Node & { all: Node; work: Node; btnJudge?: Node }) {
  const { all, work, btnJudge } = page
  // The button has a place of its own, and its own size.
  if (btnJudge) all.addChild(btnJudge)
  const places = [work, btnJudge].flatMap((node) => (node ? [{ node, x: node.x, y: node.y }] : []))
  keepFitting(page, () => {
    work.scale(1)
    for (const { node, x, y } of places) node.pos(x, y)
    enlarge(all, work, btnJudge)
  })
}

function enlarge(all: Node, work: Node, btnJudge: Node | undefined) {
  const rows = stage.height / all.scaleY
  if (rows < ROWS) return shrink(all, work, btnJudge, rows / ROWS)
  const top = -all.y / all.scaleY + CORNERS
  // A PC's window may be narrower than a game.
  const columns = Math.min(all.width, Math.round(stage.width / all.scaleX))
  const left = (all.width - columns) / 2 + AIR
  const width = columns - 2 * AIR
  const height = rows - CORNERS - AIR
  const below = btnJudge ? btnJudge.height + AIR : 0
  const rooms = btnJudge
    ? [
        { width: width - BESIDE, height },
        { width, height: height - below },
      ]
    : [{ width, height }]
  const scales = rooms.map((room) => Math.min(room.width / work.width, room.height / work.height))
  const scale = Math.max(...scales)
  if (scale < LEAST && columns === all.width) return
  const at = scales.indexOf(scale)
  const room = rooms[at]
  work.scale(scale)
  work.pos(left + (room.width - work.width * scale) / 2, top + (room.height - work.height * scale) / 2)
  if (btnJudge && at) btnJudge.pos(all.width / 2, top + height - btnJudge.height / 2)
  else if (btnJudge) btnJudge.x = Math.min(btnJudge.x, left + width - btnJudge.width / 2)
}

/** Nearer to the middle, of which all stages show something. */
function shrink(all: Node, work: Node, btnJudge: Node | undefined, scale: number) {
  const [x, y] = [all.width / 2, all.height / 2]
  for (const node of btnJudge ? [work, btnJudge] : [work]) node.pos(x + (node.x - x) * scale, y + (node.y - y) * scale)
  work.scale(scale)
}
