/*
 * Gives an admin, for whom soduku_control opens this page, a small panel over the running sudoku.
 * Jumping and leaving go out as events on the shared bus, while the switch for skipping levels
 * flips sudokuGame.mIsAdmin directly.
 */
import { EVENT_CROSS_NEW_SUDOKU_ADMIN, PK_NEW_SD_CL_ADMIN, PK_SELT_YES } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { sudokuGame } from '../../../model/mini_game/sudoku_new/running_game'
import { share_examine as layout } from '../../../ui/mini_game/sudoku_new/share_examine'

/** A tester's tools; they stay as long as the game that they lie over. */
export class share_examine extends Page(layout) {
  override setPageData() {
    const bus = EventNotice.instance()
    const { but1, btnYan1, tttInput, btnExit, boxClick, labYan } = this
    // An empty field jumps with 1, since Number('') would give 0; the text 3 is sent as the number
    // 3.
    const jump = () => bus.Emit(EVENT_CROSS_NEW_SUDOKU_ADMIN, tttInput.text ? Number(tttInput.text) : 1)
    but1.on('click', this, jump)
    tttInput.on('enter', this, jump)
    btnYan1.on('click', this, () => {
      sudokuGame.mIsAdmin = !sudokuGame.mIsAdmin
      labYan.text = sudokuGame.mIsAdmin ? '跳关：开启' : '跳关：关闭'
    })
    btnExit.on('click', this, () => bus.Emit(PK_SELT_YES))
    boxClick.on('click', this, () => {
      // One button's state stands for all four, and boxClick isn't among them, so it can bring
      // them back.
      const folded = but1.visible
      for (const tool of [but1, btnYan1, tttInput, btnExit]) tool.visible = !folded
    })
    bus.AddNotice(PK_NEW_SD_CL_ADMIN, this, this.closeSelf)
  }

  private closeSelf() {
    this.close()
  }
}
