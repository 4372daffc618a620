/*
 * Holds, for each page of the English area, the fixed part of the request that opens it: its
 * model, layer and pictures. A caller names a page, and its entry is spread into a request
 * together with that name and the parameters, if there are any. The check with `satisfies` keeps
 * the literal keys, so that a misspelt page fails to compile. The lessons of a topic have no
 * entry: they borrow that of the course list under another name and layer.
 */
import { E_UI_TYPE, type ParamReqOpenUI } from '../../terrok/ui/open_request'
import { openPage } from '../open_page'

const { LAYER_1, LAYER_2, LAYER_3, TIPS } = E_UI_TYPE

/**
 * Gives a path below the English resources: 'en_public.atlas' becomes
 * 'en_student_res/en_public.atlas'.
 */
const art = (name: string) => `en_student_res/${name}`
const PUBLIC = art('en_public.atlas')
/**
 * One array serves two entries, so a change in place would reach both.
 */
const NAMES = [PUBLIC, art('get_userinfo.atlas'), art('get_userinfo/setstellanname.atlas')]
const APPRAISE = [art('appraise.atlas'), PUBLIC]

/**
 * Serves the phone's page and the other one alike, as they differ only in the name that
 * openEnglish adds.
 */
const registration = {
  model: 'en_main_ui',
  type: TIPS,
  atlas: [art('enregisted.atlas')],
  image: ['21', '22', '23', '24', '25', '26', '28', '29', 'g', 'e10', '012'].map((name) =>
    art(`enregisted/img_${name}.png`),
  ),
}
const tests = { model: 'en_main_ui.en_merge_pc', type: LAYER_3, playTrans: true }
/**
 * Has no layer, since each list that spreads it adds its own. openTopicLessons relies on those: it
 * takes the layer after the list's, LAYER_2 or LAYER_3, so change them together.
 */
const topics = {
  model: 'en_main_ui.en_topic_course',
  playTrans: true,
  image: [art('topiccourse/img_13.png')],
  atlas: [art('topiccourse.atlas'), art('topic_card.atlas')],
}

/** How the English pages are opened. */
export const PAGES = {
  // The child
  en_registed: registration,
  en_registed_phone: registration,
  en_get_userinfo: { model: 'en_main_ui', type: TIPS, atlas: NAMES },
  en_set_stellan_name: { model: 'en_main_ui', type: TIPS, atlas: NAMES },
  en_user_info: { model: 'en_main_ui', type: TIPS, atlas: [PUBLIC], image: [art('en_public/img_2.png')] },

  // Its lessons
  en_course_list: {
    model: 'en_main_ui',
    type: LAYER_1,
    playTrans: true,
    atlas: [art('live_lesson.atlas'), PUBLIC],
  },
  en_appraise: { model: 'en_main_ui', type: TIPS, atlas: APPRAISE },
  en_teacher_info: { model: 'en_main_ui', type: TIPS, atlas: APPRAISE },
  en_ai_change: { model: 'en_main_ui', type: TIPS, atlas: [PUBLIC, art('en_cards.atlas')] },
  en_ai_tip: { model: 'en_main_ui', type: TIPS, atlas: [art('main_view_ui.atlas'), PUBLIC] },

  // What devices have from their host, and computers here
  en_assessment_center: {
    model: 'en_main_ui.en_merge_pc',
    type: LAYER_2,
    playTrans: true,
    image: [art('en_merge_pc/assessmentcenter/pcbg.png')],
    atlas: [
      art('en_merge_pc/month.atlas'),
      PUBLIC,
      art('en_merge_pc/phase.atlas'),
      art('en_merge_pc/assessmentcenter.atlas'),
    ],
  },
  en_month_list: tests,
  en_phase_list: tests,
  en_preview_tip: {
    model: 'en_main_ui.en_merge_pc',
    type: TIPS,
    atlas: [art('en_merge_pc/previewtip.atlas'), PUBLIC],
  },
  preabout_setting: {
    model: 'en_main_ui.en_merge_pc',
    type: TIPS,
    atlas: [PUBLIC, art('en_merge_pc/helptip.atlas')],
  },
  en_topic_list: { ...topics, type: LAYER_1 },
  en_topic_my_list: { ...topics, type: LAYER_2 },
  en_un_topic: { model: 'en_main_ui.en_topic_course', type: TIPS, atlas: [PUBLIC] },
  en_small_qrcode: { model: 'en_main_ui.en_topic_course', type: TIPS, atlas: [PUBLIC] },
} satisfies Record<string, Omit<ParamReqOpenUI, 'page' | 'params'>>

/** Opens one of them, and tells whether it stands. The list of lessons takes a bare number for its parameters. */
export const openEnglish = (page: keyof typeof PAGES, params?: unknown): Promise<boolean> =>
  openPage({ proto: '', ...PAGES[page], page, ...(params !== undefined && { params: params as object }) })

/** Opens the lessons of a topic course, over the list that they were chosen from. */
export const openTopicLessons = (params: { level: number; unit: number }, isFromOwn: boolean): Promise<boolean> =>
  openPage({
    proto: '',
    ...PAGES.en_course_list,
    page: 'en_topic_detail_list',
    type: isFromOwn ? LAYER_3 : LAYER_2,
    params,
  })
