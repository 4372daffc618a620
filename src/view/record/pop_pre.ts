/*
 * Asks a child who is about to start unprepared whether to prepare first, go on, or close. Each
 * button leaves through the same `leave`, which is handed what to start, or nothing.
 */
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { Given } from '../../model/pages/all'
import { startExercise, startLesson, startPreview } from '../../model/record/start_part'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { pop_pre as layout } from '../../ui/record/pop_pre'
import { drop } from './drop_in'

type Wish = Given<'pop_pre'>

/** The child hasn't prepared itself yet: it can do so now, or go on. */
export class pop_pre extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, wish: Wish) {
    const leave = drop(this)
    this.btnLab.text = wish.text
    this.btnPre.on('click', this, () => leave(() => startPreview(wish, chapterOf(wish))))
    this.btnTmp.on('click', this, () => leave(() => goOn(wish)))
    this.btn_close.on('click', this, () => leave())
  }
}

/**
 * The text on the button also tells the form of `data`: with 确定上课 it holds a list whose first
 * chapter is meant, otherwise it is the chapter itself. Other wording would break this choice and
 * `goOn`.
 */
const chapterOf = (wish: Wish) => (wish.text === '确定上课' ? wish.data.chapterList[0] : wish.data)

function goOn(wish: Wish) {
  if (wish.text === '确定上课') startLesson(wish, wish.data, CPlayerInfo.instance().getPublicConfig(), 1)
  else if (wish.text === '确定巩固') startExercise(wish, wish.data)
}
