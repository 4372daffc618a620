import { E_HOME_CARD_TYPE } from '../../../common/lessons/home_cards'
import { E_COURSE_STATUS, E_DAILY_TIME } from '../../../common/lessons/states'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { HomeSwitch } from '../../../core/session/HomeSwitch'
import { log } from '../../../core/tools/log'
import { listOf } from '../../../model/answers'
import { HomeData } from '../../../model/home/HomeData'
import type { HomeCard, Lesson } from '../../../model/home/home_records'

const { AUDITION, GUID_AUDITION, ENTER_TASK, ENTER_TRAIN, COURSE } = E_HOME_CARD_TYPE

/** The cards that this child sees. */
export function filterCards(list: readonly HomeCard[]): HomeCard[] {
  const hidden = hiddenKinds()
  return listOf(list).filter((card) => !hidden.has(card.cardType) && !(card.cardType === COURSE && isCancelled(card)))
}

/** A cancelled lesson goes, unless the child was on leave anyway: then something may make up for it. */
function isCancelled({ cardData }: HomeCard): boolean {
  const { liveStatus, checkStatus, chapterName } = (cardData ?? {}) as Partial<Lesson>
  if (liveStatus !== E_COURSE_STATUS.CANCEL || checkStatus === E_DAILY_TIME.ASK_FOR_LEAVE) return false
  log(`《${chapterName}》课程已经取消, 不显示卡片`)
  return true
}

/** Kinds that the service has switched off, or that the account for reviews doesn't see. */
function hiddenKinds(): Set<number> {
  const isReviewer = CPlayerInfo.instance().getIsGovermentAccount()
  // Until the home has its switches, everything is shown.
  const isOff = (isOn: () => boolean) => !!HomeData.instance().enterConfig && !isOn()
  const { receviceAuditionClass, indexCourseTaskCard, admissionCard } = HomeSwitch.instance()
  return new Set([
    ...(isOff(receviceAuditionClass) ? [AUDITION, GUID_AUDITION] : []),
    ...(isReviewer || isOff(indexCourseTaskCard) ? [ENTER_TASK] : []),
    ...(isReviewer || isOff(admissionCard) ? [ENTER_TRAIN] : []),
  ])
}
