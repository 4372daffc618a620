import type { E_COURSE_TYPE } from '../../common/lessons/cards'
import { opens } from '../../core/layout/opens'
import { E_UI_TYPE } from '../../terrok/ui/open_request'

const { LAYER_1, LAYER_2, LAYER_3, TIPS } = E_UI_TYPE

const model = 'live_lesson'
const CARDS = [1, 2, 3, 4, 5].map((n) => `pages/main_ui/cards/card_bg_${n}.png`)
const LISTS = [
  'pages/live_lesson/live_course_v2.atlas',
  'pages/main_ui/cards.atlas',
  'pages/main_ui/cards_en.atlas',
  'pages/main_ui/assets.atlas',
]

/** Lists of lessons. */
export const live_lesson = {
  my_live_couse: opens<{ courseCount?: number }>({
    model,
    type: LAYER_1,
    playTrans: true,
    atlas: ['pages/live_lesson/live_sel.atlas', 'pages/homepage/card.atlas'],
  }),
  /** Those of one course: its record, if that is known, or its category. */
  course_list_v2: opens<[course: { name?: string } | null, bRequest: boolean, category: number]>({
    model,
    type: LAYER_2,
    playTrans: true,
    atlas: LISTS,
    image: CARDS,
  }),
  /** Trial lessons, or activities. */
  experience_couse_list_v2: opens<E_COURSE_TYPE>({ model, type: LAYER_3, atlas: LISTS, image: CARDS }),
  /** The terms of make-up lessons. */
  bk_tip: opens({ model, type: TIPS, playTrans: true, atlas: ['pages/new_main/page.atlas'] }),
}
