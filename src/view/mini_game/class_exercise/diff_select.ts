/*
 * Lets the child pick one of two difficulties and passes the choice on as an index into
 * `DIF_LIST`. `choose` keeps the index and redraws the cards, and `go` closes the page before it
 * raises the event that makes the daily map load the chosen step.
 */
import { E_FLAG, E_FLAG_SUBJECT } from '../../../common/playground/arena'
import { DAILY_STEP, E_DAILY_EVENT } from '../../../common/playground/exercise'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { getIsOther } from '../../../core/tools/device'
import { onShowTips } from '../../../core/tools/overlays'
import { difficultyOf } from '../../../model/mini_game/class_exercise/DAILY_PRACTICE'
import { mark } from '../../../model/mini_game/marks'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { diff_select as layout } from '../../../ui/mini_game/class_exercise/diff_select'

/**
 * The order matters: `daily_map` takes index 0 for the normal step and any other for the hard one.
 */
const DIF_LIST = [
  {
    step: DAILY_STEP.NORMAL,
    text: '（普通难度）适合幼儿园中班(S2) - 幼儿园大班(S3)的小朋友',
    picture: 'class_exercise/page/win/img_s2.png',
  },
  {
    step: DAILY_STEP.HARD,
    text: '（挑战难度）适合小学1年级（S4）- 小学4年级（S7）的小朋友',
    picture: 'class_exercise/page/win/img_s4.png',
  },
]
const NONE = -1
/** Pads have room for larger cards. */
const ON_PADS = 1.25

/** How hard the daily practice shall be. There is no way out but a choice. */
export class diff_select extends Page(layout) {
  private chosen = NONE

  override setPageData(_open: ParamRespOpenUI, { show }: Given<'diff_select'>) {
    if (!getIsOther()) this.board.scale(ON_PADS)
    // `show` counts from 1, the list from 0: 2 lights the second card. With -1 nothing is chosen
    // yet.
    if (show === 1 || show === 2) this.chosen = show - 1
    this.cardList.onPointer(({ type }, index) => {
      if (type === 'click') this.choose(index)
    })
    // Also draws the cards when nothing is chosen, with no light on either.
    this.choose(this.chosen)
    this.btnGo.on('click', this, () => this.go())
  }

  private choose(index: number) {
    this.chosen = index
    this.cardList.array = DIF_LIST.map(({ text, picture }, i) => ({
      img_light: { visible: i === index },
      img_pic: picture,
      lab_doc: text,
    }))
  }

  private async go() {
    if (this.chosen === NONE) return onShowTips('还没有选择难度哦!')
    const { chosen } = this
    // The event waits for the page to close; if closing is turned down, no map is changed.
    if (!(await this.close())) return
    mark(E_FLAG.EVA_ENTERGAME, E_FLAG_SUBJECT.DAILY)
    EventNotice.instance().Emit(E_DAILY_EVENT.EVENT_CUT_DIF, [chosen])
    SENSOR.RURIRE.游乐园_每日一练_选择难度({ difficulty: difficultyOf(DIF_LIST[chosen].step) })
  }
}
