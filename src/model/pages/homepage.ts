import type { ESHOWWIN_STATE } from '../../common/lessons/lessons'
import { opens } from '../../core/layout/opens'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import type { MakeUpInfo, MissedLesson } from '../homepage/make_up'
import type { LessonPrizes } from '../mini_game/pk_sudoku/CPK'

const { TIPS, LAYER_2, LAYER_3 } = E_UI_TYPE

const model = 'homepage'
const MAIN = 'pages/main_ui/assets.atlas'
const HOMEPAGE = 'pages/homepage/homepage.atlas'
const booking = { model, type: TIPS, atlas: [MAIN, HOMEPAGE, 'pages/check_and_evaluate/sonimg.atlas'] }

export const homepage = {
  /** Says why there is no lesson to go to; the texts are for states that have none of their own. */
  pop_windows: opens<{ nums: ESHOWWIN_STATE; str?: string | null; str2?: string | null; str3?: string | null }>({
    model,
    type: TIPS,
    atlas: [MAIN, HOMEPAGE],
  }),

  // Missed lessons
  missedlessons: opens({
    model,
    type: LAYER_3,
    playTrans: true,
    atlas: ['pages/new_main/dialog.atlas', MAIN, HOMEPAGE, 'pages/check_and_evaluate/sonimg.atlas'],
    image: ['pages/new_main/bg_dialog.png', 'pages/new_main/img_bg_tips.png'],
  }),
  /** `states` and `classify` are handed back when it closes. */
  missedlessons_second: opens<{ nums: Partial<MissedLesson>; states: number; classify: number }>({
    ...booking,
    playTrans: true,
  }),
  /** `isSent` once the child has said yes: if the client ends before the answer, nobody knows whether it is booked. */
  missedlessons_pop_win: opens<{ data: MakeUpInfo; cardData: Partial<MissedLesson>; isSent?: boolean }>(booking),
  /** Whether a lesson is booked, or why not, in the service's words. */
  successorfailure_win: opens<{ status?: boolean; msg?: string }>(booking),

  /** What the last lesson won. */
  pop_yly: opens<LessonPrizes>({ model, type: TIPS, atlas: [MAIN], comesByItself: true }),
  prak_view: opens({ model, type: LAYER_2, atlas: [MAIN] }),
}
