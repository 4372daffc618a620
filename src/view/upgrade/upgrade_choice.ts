/*
 * Shows the letter, photo and trophy pictures and lets the last two be left out before sharing.
 * Both choices are kept in the params object handed to the page, so the ticks and the result read
 * the same flags. Confirming turns them into one share mode, opens the share page with it and then
 * closes this one.
 */
import { Page } from '../../core/layout/page'
import { COpenPage, type ShareMode } from '../../model/home/openers/COpenPage'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { upgrade_choice as layout } from '../../ui/upgrade/upgrade_choice'

/** The letter always comes onto the card. */
const LETTER = 1
const choiceType = { photo: 2, trophy: 4 }

const modes: Record<number, ShareMode> = { 1: 'letter', 3: 'noTrophy', 5: 'noPhoto', 6: 'noLetter' }

type Params = Given<'upgrade_choice'>

/** Asks what comes onto the card that is shared. */
export class upgrade_choice extends Page(layout) {
  private params: Params = {}

  override setPageData(_open: ParamRespOpenUI, params: Given<'upgrade_choice'>) {
    this.params = params
    const { data = {} } = params
    this.img_letter.skin = data.letterUrl ?? ''
    this.img_photo.skin = data.photoUrl ?? ''
    this.img_trophy.skin = data.prizeUrl ?? ''
    this.choice_letter.visible = false
    for (const what of ['photo', 'trophy'] as const) {
      this[`box_${what}`].on('click', this, () => this.choose(what, params[what] === false))
      // Just an explicit false starts unchosen: a missing flag becomes true here, so the first tap
      // turns it off.
      this.choose(what, params[what] !== false)
    }
    this.btn_confirm.on('click', this, () => {
      COpenPage.openUpgradeSharePop(data, this.mode)
      this.close()
    })
    for (const button of [this.btn_close, this.btn_cancel]) button.on('click', this, () => this.close())
  }

  private choose(what: keyof typeof choiceType, isChosen: boolean) {
    this.params[what] = isChosen
    this[`choice_${what}`].skin = `pages/upgrade/${isChosen ? 'choice' : 'unchoice'}.png`
    this[`choice_${what}bg`].visible = isChosen
  }

  private get mode(): ShareMode {
    const { photo, trophy } = this.params
    // Photo without trophy gives 1 + 2 = 3, so noTrophy. Both give 7, which the table lacks, so it
    // falls back to allShare.
    return modes[LETTER + (photo ? choiceType.photo : 0) + (trophy ? choiceType.trophy : 0)] ?? 'allShare'
  }
}
