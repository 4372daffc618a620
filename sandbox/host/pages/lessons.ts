import { E_COMPLETE_STATUS } from '../../../src/common/lesson_states'
import type { Attendance, Step } from '../../service/lessons'
import { type HostPage, hostPage, hostPages, type Message } from '../host_page'

interface Params {
  data?: { liveId?: number }
  liveId?: number
  studyInfoData?: { liveId?: number }
}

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
    outcomes: (param) => ({ Done: [['/host/lesson/seen', { liveId: lessonOf(param), what }], ...BACK], Leave: BACK }),
  })

/** A page from which the child can only come back. */
const visit = (title: string, about: string): HostPage => hostPage({ title, about, outcomes: () => ({ Back: BACK }) })

export default hostPages({
  live_course: hostPage<Params>({
    title: 'Classroom',
    about: 'A live lesson with a teacher and other children.',
    outcomes: (param) => ({
      'Stayed to the end': left(param, 'present'),
      'Was not there': left(param, 'absent'),
      'On leave': left(param, 'leave'),
      'Back for a moment': BACK,
    }),
  }),
  makeup_missed_lesson: step('Make-up lesson', 'A recorded lesson in place of the missed one.', 'aiCourseStatus'),

  course_preview: step('Warm-up', 'A short game before the lesson.', 'previewStatus'),
  online_homework: step('Practice', 'Exercises after the lesson.', 'onlineWorkStatus'),
  little_teacher: step('Little teacher', 'The child explains the lesson in a video.', 'littleTeacherStatus'),

  course_review: look('Review', 'The pages that the teacher showed.', 'review'),
  course_summary: look('Summary', 'What the lesson was about.', 'summary'),
  open_classroomAppraise: look('Opinion', 'How did the child like the lesson?', 'opinion'),
  course_playback: visit('Recording', 'The lesson, to watch once more.'),

  record_preview: visit('Recorded lesson', 'A lesson to watch.'),
  ai_record_course: visit('Recorded lesson', 'A lesson that answers the child.'),
  ai_record_course_video: visit('Interactive video', 'A lesson that answers the child.'),

  open_video: hostPage({
    title: 'Video',
    about: 'The host plays it.',
    outcomes: () => ({ 'Seen or closed': [['finish_play']] }),
  }),
})
