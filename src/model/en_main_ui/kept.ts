import { EVENT_CHILD_LEFT } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import type { UserInfo } from '../../core/session/records'
import type { CourseRemain, GuideVideo } from './records'

/** What is known about the child who is signed in. */
export const kept: { user?: UserInfo; guide?: GuideVideo; remain?: CourseRemain } = {}

EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, kept, () => {
  kept.user = kept.guide = kept.remain = undefined
})
