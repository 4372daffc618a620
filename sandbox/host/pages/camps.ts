/*
 * Holds the host pages of recorded lessons in a camp and the messages that follow each of their
 * buttons. A finished part goes through `done`, which tells the service first, then has the client
 * look again, and sends the stars last and only for a first time. `lesson` and the preview work
 * out from the client's data whether it is the first time. Pages made by `visit` note nothing and
 * just send the child back.
 */
import type { CampRecord, Chapter } from '../../../src/model/record/chapters'
import type { CampPart } from '../../service/state/record'
import { type HostPage, hostPage, hostPages, type Message } from '../host_page'

/** The client looks what has changed, before it counts the stars. */
const BACK: Message[] = [['action_flush_top_ui']]

/** A part of a chapter was done: for the first time it wins stars. */
export const done = (chapter: Partial<Chapter>, part: CampPart, isNew: boolean, news?: object): Message[] => [
  ['/host/camp/part', { chapterId: chapter.chapterId, part }],
  ...BACK,
  ...(isNew ? [['playStarAni', news] as Message] : []),
]

interface Lesson {
  data: CampRecord
  courseIndex: number
}

/** A lesson, whose host page gets the camp with that lesson alone, or the whole of it. */
const lesson = (title: string, about: string, part: CampPart = 'lesson'): HostPage =>
  hostPage<Lesson>({
    title,
    about,
    outcomes: ({ data, courseIndex }) => {
      // A list of one holds just the lesson asked for, whatever its place in the camp: with
      // `courseIndex` 3 and one chapter this takes entry 0, with several chapters entry 3.
      const chapter = data.chapterList[data.chapterList.length === 1 ? 0 : courseIndex]
      // Status 2 counts as studied already, so finishing such a lesson again still tells the
      // service but sends no `playStarAni`.
      const isNew = chapter.studyStatus !== 2
      const news = part === 'video' ? { index: courseIndex, starNum: chapter.getStarNum } : undefined
      // Goes out ahead of all else, and only under "Done", never under "Not yet".
      const over: Message[] = data.newRole === 1 ? [['recordClassEnd', { relationId: chapter.relationId }]] : []
      return { Done: [...over, ...done(chapter, part, isNew, news)], 'Not yet': BACK }
    },
  })

const visit = (title: string, about: string): HostPage => hostPage({ title, about, outcomes: () => ({ Back: BACK }) })

export default hostPages({
  record_preview: hostPage<{ data: Chapter }>({
    title: 'Preview',
    about: 'A look at what comes in a recorded lesson.',
    // A missing or zero `prepareStatus` counts as not done yet, so the stars are sent.
    outcomes: ({ data }) => ({ Done: done(data, 'preview', !data.prepareStatus), 'Not yet': BACK }),
  }),
  ai_record_course: lesson('Recorded lesson', 'A lesson that answers the child.'),
  ai_record_course_video: lesson('Interactive video', 'A lesson that answers the child.'),
  boutique_video_record_course: lesson('Recorded lesson', 'A lesson to watch.'),
  parent_video_course: lesson('Video for parents', 'A lesson to watch.', 'video'),

  recordCourse_campEnd_evaluation: hostPage<{ evaData?: { evaId: number } }>({
    title: 'Challenge of the camp',
    about: 'Questions about all its lessons.',
    outcomes: ({ evaData }) => ({
      Done: [['/host/camp/challenge', { evaId: evaData?.evaId, status: 2 }], ...BACK],
      'Broken off': [['/host/camp/challenge', { evaId: evaData?.evaId, status: 1 }], ...BACK],
    }),
  }),
  recordCourse_campEnd_openReport: visit('Report of the camp', 'How the challenge went.'),
  recordCourse_campEnd_openReportNew: visit('Report of the camp', 'How the challenge went.'),
  recordCourse_achievement_center: visit('Achievements', 'What the child has learnt in the camp.'),
  look_speed_report: visit('Progress', 'How far the child is.'),
  record_course_report: visit('Report', 'How the lesson went.'),
})
