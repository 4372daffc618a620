import type { E_EN_COURSE_TYPE } from '../../common/lessons/english'
import { opens } from '../../core/layout/opens'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import type { Opinion } from '../en_main_ui/opinion'
import type { EnglishLesson } from '../en_main_ui/records'

const { STATIC_BACK, LAYER_1, LAYER_2, LAYER_3, TIPS } = E_UI_TYPE

const model = 'en_main_ui'
const art = (name: string) => `en_student_res/${name}`
const PUBLIC = art('en_public.atlas')
const NAMES = [PUBLIC, art('get_userinfo.atlas'), art('get_userinfo/setstellanname.atlas')]

const registration = {
  model,
  type: TIPS,
  atlas: [art('enregisted.atlas')],
  image: ['21', '22', '23', '24', '25', '26', '28', '29', 'g', 'e10', '012'].map((name) =>
    art(`enregisted/img_${name}.png`),
  ),
}
const appraise = { model, type: TIPS, atlas: [art('appraise.atlas'), PUBLIC] }
const lessons = { model, type: LAYER_1, playTrans: true, atlas: [art('live_lesson.atlas'), PUBLIC] }
const tests = { model: 'en_main_ui.en_merge_pc', type: LAYER_3, playTrans: true }
const topics = {
  model: 'en_main_ui.en_topic_course',
  playTrans: true,
  image: [art('topiccourse/img_13.png')],
  atlas: [art('topiccourse.atlas'), art('topic_card.atlas')],
}

export const en_main_ui = {
  en_main_view: opens({
    model,
    type: STATIC_BACK,
    recoverOrder: 8,
    atlas: [
      'pages/main_ui/new_assets.atlas',
      ...['main_view_ui', 'bg_items', 'en_cards'].map((name) => art(`${name}.atlas`)),
    ],
  }),

  // The child
  en_registed: opens(registration),
  en_registed_phone: opens(registration),
  /** Asks for the child's level and English name; with `isUnTok` the video about lessons follows. */
  en_get_userinfo: opens<{ isUnTok?: boolean }>({ model, type: TIPS, atlas: NAMES }),
  en_set_stellan_name: opens({ model, type: TIPS, atlas: NAMES }),
  en_user_info: opens({ model, type: TIPS, atlas: [PUBLIC], image: [art('en_public/img_2.png')] }),

  // Its lessons
  en_course_list: opens<E_EN_COURSE_TYPE>(lessons),
  /** Those of a topic course, over the list that they were chosen from. */
  en_topic_detail_list: opens<{ level: number; unit: number }>({ ...lessons, type: LAYER_2 }),
  /** With what was said so far: the host may end the client meanwhile, and keeps it with the page. */
  en_appraise: opens<{ data: EnglishLesson; opinion?: Opinion }>(appraise),
  en_teacher_info: opens<{ teacherId?: number | string }>(appraise),
  /** To choose between the computer's teacher and what was shown in the lesson. */
  en_ai_change: opens<{ data: EnglishLesson }>({ model, type: TIPS, atlas: [PUBLIC, art('en_cards.atlas')] }),
  /** A lesson with the computer's teacher isn't finished. */
  en_ai_tip: opens<{ data?: Partial<EnglishLesson> | null }>({
    model,
    type: TIPS,
    atlas: [art('main_view_ui.atlas'), PUBLIC],
  }),

  // What devices have from their host, and computers here
  en_assessment_center: opens({
    ...tests,
    type: LAYER_2,
    image: [art('en_merge_pc/assessmentcenter/pcbg.png')],
    atlas: [
      art('en_merge_pc/month.atlas'),
      PUBLIC,
      art('en_merge_pc/phase.atlas'),
      art('en_merge_pc/assessmentcenter.atlas'),
    ],
  }),
  en_month_list: opens(tests),
  en_phase_list: opens(tests),
  /** The outline of a lesson isn't there yet. */
  en_preview_tip: opens<{ data: EnglishLesson }>({
    model: tests.model,
    type: TIPS,
    atlas: [art('en_merge_pc/previewtip.atlas'), PUBLIC],
  }),
  preabout_setting: opens({ model: tests.model, type: TIPS, atlas: [PUBLIC, art('en_merge_pc/helptip.atlas')] }),

  // Topic courses
  en_topic_list: opens({ ...topics, type: LAYER_1 }),
  en_topic_my_list: opens({ ...topics, type: LAYER_2 }),
  en_un_topic: opens<{ text?: string }>({ model: topics.model, type: TIPS, atlas: [PUBLIC] }),
  /** Takes the address of a code. */
  en_small_qrcode: opens<string>({ model: topics.model, type: TIPS, atlas: [PUBLIC] }),
}
