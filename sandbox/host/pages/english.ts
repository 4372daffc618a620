/*
 * Describes the host's pages for English lessons, tests and tools by the messages that their
 * buttons send. Lessons go through `done`, which notes the course and what was done with it, while
 * tests are noted by their address or, for the grading, without any data. `BACK` follows each of
 * these notes, so that the client looks only after the service was told. Pages made by `visit`
 * send `BACK` alone and change nothing at the service.
 */
import { CourseStatus } from '../../../src/common/lessons/english'
import type { EnglishLesson } from '../../../src/model/en_main_ui/records'
import type { Done } from '../../service/state/en_main_ui/courses'
import { type HostPage, hostPage, hostPages, type Message } from '../host_page'

interface Params {
  /** A lesson, or a task about one. */
  data: EnglishLesson & { data?: EnglishLesson }
}

/** The page below looks what has changed. */
const BACK: Message[] = [['action_flush_top_ui']]

/**
 * Takes no notice of what the client passes along, so it suits pages that are asked for with any
 * data or none.
 */
const visit = (title: string, about: string): HostPage => hostPage({ title, about, outcomes: () => ({ Back: BACK }) })

/**
 * A task carries its lesson in an inner `data`, whose id goes first: a task with `courseId` 5
 * around a lesson with 9 notes 9. A plain lesson has no inner one and gives its own id.
 */
const done = ({ data }: Params, what: Done): Message[] => [
  ['/host/english/done', { courseId: data.data?.courseId ?? data.courseId, what }],
  ...BACK,
]

/** Something to do before a lesson, or after it. */
const exercise = (title: string, about: string): HostPage =>
  hostPage<Params>({
    title,
    about,
    outcomes: (param) => {
      // The same page serves as warm-up and as practice, so the lesson's status decides which of
      // them is noted: `CourseStatus.SIX` gives "review", any other status "preview". The lesson
      // is unwrapped from its task as in `done`.
      const isOver = (param.data.data ?? param.data).courseStatus === CourseStatus.SIX
      return { Done: done(param, isOver ? 'review' : 'preview'), 'Not yet': BACK }
    },
  })

/**
 * These tests can't be finished here, as they offer nothing but the way back; those made by
 * `oneTest` can.
 */
const test = (title: string) => visit(title, 'The host asks what the child has learnt.')

/** A test by its address, which the client gives as a level's. */
const oneTest = (title: string): HostPage =>
  hostPage<{ data: { rankLevel: string } }>({
    title,
    about: 'The host asks what the child has learnt, or shows the report.',
    outcomes: ({ data }) => ({ Done: [['/host/english/tested', { url: data.rankLevel }], ...BACK], 'Not yet': BACK }),
  })

export default hostPages({
  // Lessons
  en_open_liveClass: hostPage<Params>({
    title: 'English classroom',
    about: 'A live lesson with a teacher who speaks English.',
    // Coming back for a moment notes nothing, so the lesson does not count as joined.
    outcomes: (param) => ({ 'Stayed to the end': done(param, 'joinClass'), 'Back for a moment': BACK }),
  }),
  en_open_preReview: exercise('Warm-up or practice', 'Words and songs of the lesson.'),
  en_open_preClass: exercise('Warm-up', 'Words and songs of the lesson.'),
  en_open_review: exercise('Practice', 'Words and songs of the lesson.'),
  en_open_lookCourse: visit('Pages of the lesson', 'What the teacher showed.'),
  en_chinese_teacher_ai: visit('Lesson with the computer', 'A teacher who explains the lesson in Chinese.'),
  en_open_ai_course_list: visit('Lessons with the computer', 'All of them.'),
  en_open_myCourse: visit('My lessons', 'The host lists them.'),
  en_open_topicLesson: visit('Topics', 'Courses about one topic.'),
  en_open_topic_detail: visit('About topics', 'What topic courses are.'),
  en_open_preView: visit('Book a lesson', 'Parents choose a teacher and a time.'),
  en_open_video: visit('Video', 'The host plays it.'),

  // Tests
  en_evaluation_grading: hostPage({
    title: 'Which level?',
    about: 'A test that finds the child’s level.',
    outcomes: () => ({ Done: [['/host/english/graded'], ...BACK], 'Not yet': BACK }),
  }),
  en_assessment_center: test('Tests'),
  en_evaluation_phase: test('Test of a stage'),
  en_evaluation_monthly: test('Test of the month'),
  en_merge_phase: oneTest('Test of a stage'),
  en_merge_monthly: oneTest('Test of the month'),

  // Tools
  en_help: visit('Help', 'Questions and answers for parents.'),
  en_system_setting: visit('Booking', 'When the child can have lessons.'),
  en_device_testing: visit('Device', 'Do camera and microphone work?'),
  en_eye_protect: visit('Eyes', 'Warmer light, and a break now and then.'),
})
