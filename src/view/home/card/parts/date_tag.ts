import { CTimeTool } from '../../../../core/tools/CTimeTool'
import type { Node } from '../../../../engine/node'
import type { Label } from '../../../../engine/nodes/label'

const DAY = /\d{4}\D\d\d?\D\d\d?/

/** Hangs the day of a lesson over its card's edge; a card without one, or with one that can't be read, has no tag. */
export function showDate({ img_date, lab_date }: { img_date: Node; lab_date: Label }, startTime?: string | null) {
  img_date.visible = DAY.test(startTime ?? '')
  if (img_date.visible) lab_date.text = CTimeTool.createTimeFromLocalTime(startTime!).getYearDateString()
}
