/*
 * Describes the host's pages around live lessons, from warm-up to review, by what each button
 * tells. The builders `left`, `step` and `look` put a message to the service first and `BACK`
 * behind it, so that the client's second look comes after the change. `lessonOf` finds the
 * lesson's id for them, wherever the client put it. Two pages also serve recorded lessons, for
 * which `orOfCamp` swaps in other messages.
 */
import { E_COMPLETE_STATUS } from '../../../src/common/lessons/states'
import type { Attendance, Step } from '../../service/state/lesson/lessons'
import { type HostPage, hostPage, hostPages, type Message } from '../host_page'
import { done } from './camps'

interface Params {
  data?: { liveId?: number }
  /**
   * The opinion page sends this as `campChapterId` when `classType` is 1.
   */
  liveId?: number
  studyInfoData?: { liveId?: number; coursewareId?: number }
  /** Of a recorded lesson. */
  campChapterId?: number
  /**
   * Read only for a recorded lesson's practice, where false or missing means a first time and so
   * wins stars.
   */
  onlineWorkStatus?: boolean
  classType?: number
}

/**
 * Joined by `||`, so an id of 0 counts as missing and the next place is tried: `data.liveId` 0
 * with `liveId` 12 gives 12. The result is undefined if no place has one.
 */
const lessonOf = ({ data, liveId, studyInfoData }: Params) => data?.liveId || liveId || studyInfoData?.liveId

/** The child comes back: the cards and the page below look what has changed. */
const BACK: Message[] = [['event_static_main_view_flash'], ['action_flush_top_ui']]

const left = (param: Params, attendance: Attendance): Message[] => [
  ['/host/lesson/left', { liveId: lessonOf(param), attendance }],
  ...BACK,
]

/** A step of a lesson, which the child does or leaves. */
const step = (title: string, about: string, name: Step): HostPage =>
  hostPage<Params>({
    title,
    about,
    outcomes: (param) => ({
      Done: [
        ['/host/lesson/step', { liveId: lessonOf(param), step: name, status: E_COMPLETE_STATUS.COMPLETED }],
        ...BACK,
      ],
      'Not yet': BACK,
    }),
  })

/** Something to look at after a lesson. */
const look = (title: string, about: string, what: 'review' | 'summary' | 'opinion'): HostPage =>
  hostPage<Params>({
    title,
    about,
    // Leaving sends `BACK` without a note, so the service does not count the page as seen.
    outcomes: (param) => ({ Done: [['/host/lesson/seen', { liveId: lessonOf(param), what }], ...BACK], Leave: BACK }),
  })

/** A page that serves recorded lessons, too, which are noted elsewhere. */
const orOfCamp = (
  page: HostPage,
  isCamp: (param: Params) => boolean,
  messages: (param: Params) => Message[],
): HostPage =>
  hostPage<Params>({
    ...page,
    // The choice is made anew for each param when the outcomes are asked for; title and text stay
    // those of `page`. For a recorded lesson "Done" sends just what `messages` returns, without
    // this file's `BACK`, so `messages` has to bring its own call to look again.
    outcomes: (param) => (isCamp(param) ? { Done: messages(param), 'Not yet': BACK } : page.outcomes(param)),
  })

/** A page from which the child can only come back. */
const visit = (title: string, about: string): HostPage => hostPage({ title, about, outcomes: () => ({ Back: BACK }) })

export default hostPages({
  live_course: hostPage<Params>({
    title: 'Classroom',
    about: 'A live lesson with a teacher and other children.',
    // Three buttons note an attendance; the last one notes none, so the lesson stays as it was at
    // the service.
    outcomes: (param) => ({
      'Stayed to the end': left(param, 'present'),
      'Was not there': left(param, 'absent'),
      'On leave': left(param, 'leave'),
      'Back for a moment': BACK,
    }),
  }),
  makeup_missed_lesson: step('Make-up lesson', 'A recorded lesson in place of the missed one.', 'aiCourseStatus'),

  course_preview: step('Warm-up', 'A short game before the lesson.', 'previewStatus'),
  online_homework: orOfCamp(
    step('Practice', 'Exercises after the lesson.', 'onlineWorkStatus'),
    ({ campChapterId }) => !!campChapterId,
    ({ studyInfoData, onlineWorkStatus }) =>
      done({ chapterId: studyInfoData?.coursewareId }, 'exercise', !onlineWorkStatus),
  ),
  little_teacher: step('Little teacher', 'The child explains the lesson in a video.', 'littleTeacherStatus'),

  course_review: look('Review', 'The pages that the teacher showed.', 'review'),
  course_summary: look('Summary', 'What the lesson was about.', 'summary'),
  open_classroomAppraise: orOfCamp(
    look('Opinion', 'How did the child like the lesson?', 'opinion'),
    ({ classType }) => classType === 1,
    ({ liveId }) => [['/host/camp/rated', { campChapterId: liveId }], ['action_flush_ui']],
  ),
  course_playback: visit('Recording', 'The lesson, to watch once more.'),

  open_video: hostPage({
    title: 'Video',
    about: 'The host plays it.',
    // Sends neither a note nor `BACK`; `finish_play` is all that the client hears.
    outcomes: () => ({ 'Seen or closed': [['finish_play']] }),
  }),
})
