import { E_DAILY_TIME } from '../../../common/lessons/states'
import { stretched } from '../../../component/look/controls'
import { wordsOn } from '../../../component/look/words'
import { CTimeTool } from '../../../core/tools/CTimeTool'
import type { Label } from '../../../engine/nodes/label'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'

const { NOT_SIGN, ASK_FOR_LEAVE, CUT_CLASSES } = E_DAILY_TIME

/** What is written across a lesson's card about the child; being there needs no word. */
const STATES = {
  [NOT_SIGN]: ['未开始', 'green'],
  [ASK_FOR_LEAVE]: ['已请假', 'grey'],
  [CUT_CLASSES]: ['旷课', 'red'],
} as const

export function showState(
  { imgState, labelState }: { imgState: CZinnyImage; labelState: Label },
  state: E_DAILY_TIME | undefined,
) {
  const said = STATES[state as keyof typeof STATES]
  imgState.visible = !!said
  if (!said) return
  const [text, colour] = said
  Object.assign(imgState, stretched('badge', colour))
  Object.assign(labelState, { ...wordsOn(colour, labelState.fontSize), text })
}

/** Writes when a lesson begins, on the device's clock, and tells the moment in ms. */
export function showStart({ labelDate, labelTime }: { labelDate: Label; labelTime: Label }, startTime: string): number {
  const start = CTimeTool.createTimeFromLocalTime(startTime)
  labelDate.text = start.getYearDateString('点')
  labelTime.text = `${start.getWeekDayString()} ${start.getTimeString()}`
  return start.getDate().getTime()
}
