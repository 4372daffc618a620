/*
 * Shows the pictures that came with the page's parameters, without a request of its own. A photo
 * and a letter together have a node each; a single picture goes to a third node instead. The same
 * data, joined with the prize, is passed on when the child taps the letter or the share button.
 */
import { Page } from '../../../core/layout/page'
import { COpenPage } from '../../../model/home/openers/COpenPage'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { grade_mail as layout } from '../../../ui/mini_game/achievement/grade_mail'
import { dayOf } from './achievement_main'

/** What is left of a stage of the course: a photo, a letter, or both. */
export class grade_mail extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(_open: ParamRespOpenUI, { message }: Given<'grade_mail'>) {
    this.btnClose.on('click', this, () => this.close())
    // The close button is wired before this, so a page without a message can still be left.
    if (!message) return
    const { prize, info, letter, vipTime } = message
    const [photo, written] = [info?.picture ?? '', letter?.picture ?? '']
    const date = dayOf(prize?.sendTime)
    const both = !!photo && !!written
    this.imgPhhto.visible = this.imgLetter.visible = both
    this.imgOnlyOne.visible = !both
    this.imgPhhto.skin = photo
    this.imgLetter.skin = written
    // With only a photo, the photo is taken here. With both, this node is hidden, so its picture
    // doesn't matter.
    this.imgOnlyOne.skin = written || photo
    this.labGradeDate.text = `结课纪念-${date}`
    const memento = {
      prizeName: prize?.prizeName,
      prizeUrl: prize?.picture,
      photoUrl: photo,
      photoTime: date,
      letterUrl: written,
      studyDay: vipTime,
    }
    this.imgLetter.on('click', this, () => COpenPage.openUpgradeLetterPop(memento))
    this.imgShare.on('click', this, () => COpenPage.openUpgradeChoicePop(memento))
  }
}
