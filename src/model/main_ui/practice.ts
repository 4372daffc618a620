import { clock } from '../../clock/clock'
import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { SENSOR } from '../../core/analytics/sensor'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { CGameInfo } from '../mini_game/CGameInfo'

/** State of a level of the daily practice. */
export enum paper_Status {
  LOCKED = 0,
  /** Open to play. */
  UNLOCK_BEFORE_FINISH = 1,
  /** The level before it has no star yet. */
  UNLOCK_BEFORE_NO_FINISH = 2,
  FINISH = 3,
}

export interface PracticeLevel {
  /** From 1 on, through all weeks. */
  level: number
  levelName: string
  /** A `paper_Status`. */
  paperStatus: number
  step: number
}

export interface PracticeLevels {
  levels?: PracticeLevel[] | null
}

/** There is something to play, or nothing is known of it. */
export const isPracticeOpen = ({ levels }: PracticeLevels = {}) =>
  !levels?.length || levels[levels.length - 1].paperStatus !== paper_Status.FINISH

/** From the first level on that isn't done. */
export function levelsLeft({ levels }: PracticeLevels = {}): PracticeLevel[] {
  const first = levels?.findIndex(({ paperStatus }) => paperStatus !== paper_Status.FINISH) ?? 0
  return (levels ?? []).slice(Math.max(0, first))
}

/** Has the host play a level. Hosts that are too old ask for their update. */
export async function playLevel({ step, level, levelName }: PracticeLevel) {
  if (CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.DAILY_EXERCISE))
    await CGameInfo.instance().dailyInfo.playLevel({ step, level, levelName })
}

/** Tells that a level was tapped; without a word about it, that the practice was. */
export function reportPractice(level?: PracticeLevel, button_statue?: string) {
  const { attendClass, id } = CPlayerInfo.instance().getPlayerInfo()
  const who = { grade: `S${attendClass}`, park_time: `${clock.now()}`, userId: `${id}` }
  if (button_statue)
    SENSOR.RURIRE.游乐园_每日一练_点击开始练习入口({ ...who, stage: `${level?.level ?? ''}`, button_statue })
  else SENSOR.RURIRE.游乐园_每日一练_点击开启练习入口({ ...who, stage: '1' })
}
