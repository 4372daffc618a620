import { EVENT_CALCULATE_ANSWER } from '../../../../common/playground/game_events'
import { EventNotice } from '../../../../core/event/EventNotice'
import { sayAlone } from '../../../../core/sound/say_alone'
import { log } from '../../../../core/tools/log'
import type { Node } from '../../../../engine/node'
import type { Label } from '../../../../engine/nodes/label'
import { titleVoice } from '../../../../model/arena/levels'
import type { ImageRunTime } from '../../../../runtime/ImageRunTime'
import { fitStage } from '../../fill_stage'

/** The nodes that every question has. */
export type Question = Node & {
  readonly all: Node
  readonly titleLab: Label
  readonly soundBtn: ImageRunTime
  readonly nextLeveBtn: ImageRunTime
}

export interface Asked {
  level: number
  /** Which of the level's questions, from 1. */
  index: number
  title: string
}

/** Reads a question out, and tells the match once whether the child got it right. An empty answer is a wrong one. */
export function ask(page: Question, { level, index, title }: Asked, isRight: () => boolean) {
  const voice = titleVoice(level, index)
  const read = () => sayAlone(voice, page)
  fitStage(page.all)
  page.titleLab.text = title
  page.soundBtn.on('click', page, read)
  page.nextLeveBtn.on('click', page, () => {
    const answer = isRight()
    log(`answer is ${answer}`)
    EventNotice.instance().Emit(EVENT_CALCULATE_ANSWER, answer)
  })
  read()
}
