import { opens } from '../../core/layout/opens'
import { E_RESOLUTION_TYPE, E_UI_TYPE } from '../../terrok/ui/open_request'
import type { ReviewResult, ReviewUnit, TopicLesson } from '../lesson/studentPageManage'

const model = 'common_module'
const explore = { model, type: E_UI_TYPE.TIPS, atlas: ['common_module/explore.atlas'] }

/** A unit of review that has opened. */
export interface OpenedUnit extends ReviewUnit {
  subjectName?: string
  courseCategory?: number | string
  courseList?: (TopicLesson & { missedLessonStatus?: number })[] | null
}

/** Reviews of lessons. */
export const common_module = {
  /** One has opened. */
  explore_open: opens<OpenedUnit>({ ...explore, comesByItself: true }),
  /** What came of one. */
  explore_mian: opens<ReviewResult>(explore),
  /** The lessons that it is about. */
  explore_course: opens<readonly TopicLesson[]>(explore),
  /** The first one in the review camp is done. */
  first_end: opens<{ param?: { subId?: number; logId?: number } }>({
    model,
    type: E_UI_TYPE.GUIDE,
    resolution: E_RESOLUTION_TYPE.RATIO_PAD,
    atlas: ['common_module/new_camp.atlas'],
    image: ['common_module/spine/qingli.png', 'common_module/spine/xing.png'],
  }),
}
