import { CTimeTool } from '../../../../core/tools/CTimeTool'
import type { Node } from '../../../../engine/node'
import type { Label } from '../../../../engine/nodes/label'

/** Hangs the day of a lesson over its card's edge; a card without one has no tag. */
export function showDate({ img_date, lab_date }: { img_date: Node; lab_date: Label }, startTime?: string | null) {
  img_date.visible = !!startTime
  if (startTime) lab_date.text = CTimeTool.createTimeFromLocalTime(startTime).getYearDateString()
}
