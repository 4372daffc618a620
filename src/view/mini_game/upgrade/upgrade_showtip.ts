/*
 * Shows one fixed sentence, picked by the number the page is opened with, and closes on a tap
 * anywhere on it.
 */
import { Page } from '../../../core/layout/page'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { upgrade_showtip as layout } from '../../../ui/mini_game/upgrade/upgrade_showtip'
import { closer } from '../common_win/window'

/**
 * The values are places in stateRes, so both must keep the same order and grow together.
 */
export enum tipState {
  END = 0,
  COUSE = 1,
  NEXT = 2,
}
const stateRes = ['当前活动报名已结束', '暂无提示', '先要满分完成前一关,才可以挑战这题哦!']

/** One sentence, by its number. */
export class upgrade_showtip extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(_open: ParamRespOpenUI, state: Given<'upgrade_showtip'>) {
    // A number without a sentence falls back to the first one.
    this.stateImg.text = stateRes[state as tipState] ?? stateRes[tipState.END]
    this.on('click', this, closer(this, this.board, this.bg))
  }
}
