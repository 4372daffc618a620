/*
 * Lays the notice pictures of a camp side by side in a scroller that turns one picture at a time,
 * and offers ways onward to the assessment and to the camp's web address. The camp arrives inside
 * the service's answer; its kind of material decides the buttons and its picture list decides the
 * strip and the dots. After that, imgIndex alone says where the page stands: a release of the
 * finger changes it, and the scroll target and the lit dot are both derived from it.
 */
import { SelectableObj } from '../../component/script/SelectableObj'
import { Page } from '../../core/layout/page'
import { tween } from '../../engine/tween'
import { openAddress } from '../../model/open_address'
import { closeIfOpen, openPage } from '../../model/open_page'
import type { Given } from '../../model/pages/all'
import { type CampRecord, materialOf, RECORD_RELETYPE } from '../../model/record/chapters'
import { CZinnyImage } from '../../runtime/CZinnyImage'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { cousel_panle_detail as layout } from '../../ui/record/cousel_panle_detail'

const { XA, XD, XAD } = RECORD_RELETYPE

/** So far a finger must draw a picture to turn to the next one. */
const liMoveX = 170
const TURN = 500

/** What parents and children should know before a camp begins, in a few pictures. */
export class cousel_panle_detail extends Page(layout) {
  private camp!: CampRecord
  /** The picture in view, counted from 1. */
  private imgIndex = 1
  private count = 0

  override setPageData(_open: ParamRespOpenUI, params: Given<'cousel_panle_detail'>) {
    this.camp = (params as { dataBig: { respData: CampRecord } }).dataBig.respData
    this.applyBtnNum()
    this.applyPanelOne(this.camp.noticeBeforeClassImgUrl ?? [])
    this.btnCloseThreeBox.on('click', this, () => this.close())
  }

  private applyBtnNum() {
    const { btnLookAss1, btnAss2, btnLook2 } = this
    const kind = materialOf(this.camp)
    // One button serves both single kinds, and its caption and its target change with the kind.
    // XAD needs both ways at once and so uses the other two buttons. For any other kind all three
    // stay hidden.
    btnLookAss1.visible = kind === XD || kind === XA
    btnAss2.visible = btnLook2.visible = kind === XAD
    const caption = btnLookAss1.childByName('caption')
    if (kind === XA) Object.assign(caption!, { text: '前往课前自评' })
    btnLookAss1.on('click', this, kind === XA ? this.goToAssMent : this.openNatLinkDetail)
    btnAss2.on('click', this, this.goToAssMent)
    btnLook2.on('click', this, this.openNatLinkDetail)
  }

  private applyPanelOne(pictures: string[]) {
    const { pan1, boxPan, boxThree } = this
    const { width, height } = pan1
    this.count = pictures.length
    for (const [i, skin] of pictures.entries())
      boxPan.addChild(Object.assign(new CZinnyImage(), { skin, width, height, x: i * width }))
    // At least one picture wide, so that the strip keeps a width even when the camp has no
    // pictures.
    boxPan.width = Math.max(1, this.count) * width
    boxThree.width = this.count * 50
    // The layout brings a fixed set of dots; those beyond the number of pictures are hidden.
    for (const [i, dot] of this.dots.entries()) dot.visible = i < this.count
    this.apllyFiBer()
    Object.assign(pan1.scroll, { elasticDistance: 200, elasticTime: 250, inertia: 0 })
    pan1.scroll.on('rest', this, this.onUpOutFun)
  }

  /** The finger has left the pictures: the one that it has reached comes into view. */
  private onUpOutFun() {
    const { scroll, width } = this.pan1
    // Measured from where the current picture rests. With a width of 1000 and picture 2 in view,
    // that place is 1000: a scroll value of 1200 gives 200, more than 170, so picture 3 comes and
    // the scroll runs to 2000. At 1150 the 150 are too few, and it runs back to 1000.
    const moved = scroll.value - (this.imgIndex - 1) * width
    if (moved > liMoveX && this.imgIndex < this.count) this.imgIndex++
    else if (moved < -liMoveX && this.imgIndex > 1) this.imgIndex--
    tween(scroll, { value: (this.imgIndex - 1) * width }, TURN)
    this.apllyFiBer()
  }

  private apllyFiBer() {
    for (const [i, dot] of this.dots.entries()) dot.isSelected = i === this.imgIndex - 1
  }

  private get dots(): SelectableObj[] {
    return this.boxThree.children.filter((dot) => dot instanceof SelectableObj)
  }

  private openNatLinkDetail() {
    if (this.camp.moreDetailUrl) openAddress(this.camp.moreDetailUrl)
  }

  /** In the place of the camp. */
  private async goToAssMent() {
    // Both pages have to be gone before the assessment opens, since it replaces them.
    await Promise.all([this.close(), closeIfOpen('cousel_view')])
    openPage('sudoku_score_assess', { type: 36, match: true })
  }
}
