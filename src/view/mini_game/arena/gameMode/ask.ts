import { clock } from '../../../../clock/clock'
import { EVENT_CALCULATE_ANSWER } from '../../../../common/playground/game_events'
import { EventNotice } from '../../../../core/event/EventNotice'
import { sayAlone } from '../../../../core/sound/say_alone'
import { log } from '../../../../core/tools/log'
import type { Node } from '../../../../engine/node'
import type { Label } from '../../../../engine/nodes/label'
import { titleVoice } from '../../../../model/mini_game/arena/levels'
import type { ImageRunTime } from '../../../../runtime/ImageRunTime'
import { keepFitting } from '../../../../runtime/keep_fitting'
import { arrange, type Parts } from './arrange'

/** The nodes that every question has. */
export type Question = Node &
  Parts & {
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

interface Special {
  /** Ms for which parts of the answer still move: the child sees them rest before it is judged. */
  moves?: () => number
  /** Lays the page out, if `arrange` alone can't. */
  lay?: () => void
}

/** Reads a question out, and tells the match once whether the child got it right. An empty answer is a wrong one. */
export function ask(
  page: Question,
  { level, index, title }: Asked,
  isRight: () => boolean,
  { moves = () => 0, lay = () => arrange(page) }: Special = {},
) {
  const voice = titleVoice(level, index)
  const read = () => sayAlone(voice, page)
  keepFitting(page, lay)
  page.titleLab.text = title
  page.soundBtn.on('click', page, read)
  const judge = () => {
    const answer = isRight()
    log(`answer is ${answer}`)
    page.mouseEnabled = true
    EventNotice.instance().Emit(EVENT_CALCULATE_ANSWER, answer)
  }
  page.nextLeveBtn.on('click', page, () => {
    const ms = moves()
    if (!ms) return judge()
    page.mouseEnabled = false
    clock.once(ms, page, judge)
  })
  read()
}
