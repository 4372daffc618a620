/*
 * Describes the host's pages for parents: checks, account, evaluations, payments and help. Pages
 * that change something at the service send a path first and `BACK` after it. Others answer the
 * client directly, such as the check for grown-ups or a purchase. `visit` and `payment` build the
 * plain ones, which differ in whether closing them is told to the client.
 */
import { type HostPage, hostPage, hostPages, type Message } from '../host_page'

const BACK: Message[] = [['event_static_main_view_flash'], ['action_flush_top_ui']]

/**
 * Back sends no message at all here, so the client doesn't learn that the page was closed.
 */
const visit = (title: string, about: string): HostPage => hostPage({ title, about, outcomes: () => ({ Back: [] }) })

/** The client looks whether something is still to be paid. */
const payment = (title: string, about: string): HostPage =>
  hostPage({ title, about, outcomes: () => ({ Closed: [['resp_closepayment_page']] }) })

/** Pages for the family: the device, the account, evaluations, help. */
export default hostPages({
  device_testing: hostPage({
    title: 'Device check',
    about: 'Camera, microphone, speaker and network.',
    // Leaving sends `BACK` too, but without the note that the device was tested.
    outcomes: () => ({ 'All works': [['/host/device/tested'], ...BACK], Leave: BACK }),
  }),
  open_parent_verify: hostPage<{ moduleName: string }>({
    title: 'For parents',
    about: 'A sum that only a grown-up can do.',
    // `moduleName` goes back as it came, also with a wrong answer, so that the client can tell
    // which request this answers.
    outcomes: ({ moduleName }) => ({
      Solved: [['resp_verify_result', { result: true, moduleName }]],
      Wrong: [['resp_verify_result', { result: false, moduleName }]],
    }),
  }),
  homePage_userInfo: hostPage({
    title: 'The child',
    about: 'Name, picture, birthday and grade.',
    outcomes: () => ({ Changed: [['homePage_userInfoSuccess']], Back: [] }),
  }),
  app_inPurchasing: hostPage({
    title: 'Purchase',
    about: 'Courses to buy in the app.',
    outcomes: () => ({ Bought: [['app_inPurchasingSuccess']], Back: [] }),
  }),
  system_setting: hostPage({
    title: 'Settings',
    about: 'Parents set the app up here.',
    outcomes: () => ({ 'Sign out': [['login_logoutSuccess']], Back: [] }),
  }),

  evaluation_lesson: hostPage<{ id?: number }>({
    title: 'Evaluation',
    about: 'Questions that show what the child can do.',
    // A finished evaluation is told without a `status`; only a half-done one carries it, as 1.
    outcomes: ({ id }) => ({
      Done: [['/host/evaluation/done', { id }], ...BACK],
      'Half done': [['/host/evaluation/done', { id, status: 1 }], ...BACK],
      Leave: BACK,
    }),
  }),
  open_ReviweCourseWare: hostPage<{
    studyInfoData?: { textId?: number }
    data?: { chapterList?: { subjectId?: number }[] }
  }>({
    title: 'Review of a topic',
    about: 'All lessons of a topic, once more.',
    outcomes: ({ studyInfoData, data }) => {
      // The first chapter names the topic; without a list, or with an empty one, `textId` takes
      // its place. As this is `??`, a `subjectId` of 0 is kept.
      const subjectId = data?.chapterList?.[0]?.subjectId ?? studyInfoData?.textId
      const param = { userReviewLogId: 81, subjectId, finishCount: 1 }
      const done: Message[] = [['/host/review/done', { subjectId }], ...BACK]
      // The result for the client goes last, after the service was told and the client was asked
      // to look again. Leaving sends none of it.
      return { Done: [...done, ['open_ReviweCourseGetOutClass', { param }]], Leave: BACK }
    },
  }),
  open_evaluation_report: visit('Report', 'How an evaluation went.'),
  open_chinese_evaluation_result: visit('Result', 'How an evaluation of speech went, before its report.'),

  open_program_view: visit('Programming', 'The course for small programmers.'),

  open_online_service: visit('Help', 'A chat with the service.'),
  evaluation_service: visit('Help with evaluations', 'A chat with the teachers who evaluate.'),
  feedback_suggestions: visit('Feedback', 'What parents and children think of the app.'),
  open_link: visit('A page of the web', 'The host shows the link.'),
  open_payment_page: payment('A page of the web', 'The host shows the link. Something may be paid there.'),
  open_qr_code: payment('A code to scan', 'Parents pay with their phone.'),
  open_applet: visit('A mini-program', 'It runs in another app.'),
})
