import { isEmptyObject } from '../../common/convert'
import { REQ_UPDATE_ACT_USER_LOG, reqMap } from '../../common/request_paths'
import { log, warn } from '../../core/tools/log'
import { ask } from '../ask'
import type { ActivityPop } from '../home/home_records'
import type { LessonCard } from '../lesson/study_info'
import type { LessonDetail } from './detail_record'

/** The requests of a lesson's page. */
export class NewMainModel {
  private static one: NewMainModel | undefined

  static getInstance(): NewMainModel {
    return (NewMainModel.one ??= new NewMainModel())
  }

  /** All about a lesson; nothing if the service has nothing, or doesn't answer. */
  async getCardDetailNew({ liveCnListId, liveStudentId }: LessonCard): Promise<LessonDetail | undefined> {
    const asking = ask.lessons<LessonDetail | null>('route_student/course/getCourseDetail', {
      liveCnListId,
      liveStudentId,
    })
    // The request layer has told the child by now if the network is gone.
    const reply = await asking.catch(() => undefined)
    const detail = reply?.respData
    if (!detail || isEmptyObject(detail)) return undefined
    const tools = detail.teachingTool?.coverUrl
    if (tools?.some((tool) => !tool)) {
      warn(`教具为空, liveStudentId: ${liveStudentId}`)
      detail.teachingTool!.coverUrl = tools.filter(Boolean)
    }
    return detail
  }

  /** The child has seen a lesson's song. */
  lookUpSong(liveId: number | undefined) {
    ask.lessons(reqMap.setChildrenSong, { liveId }).then(
      () => log('儿歌已观看'),
      () => {},
    )
  }

  /** An activity was announced. */
  popShowRecord({ actId, endTime }: Pick<ActivityPop, 'actId' | 'endTime'>) {
    ask.lessons(REQ_UPDATE_ACT_USER_LOG, { actId, endTime }).then(
      () => log(`通知后台打开活动弹窗，活动ID:${actId}`),
      () => warn(`通知后台打开活动弹窗失败，活动ID:${actId}`),
    )
  }
}
