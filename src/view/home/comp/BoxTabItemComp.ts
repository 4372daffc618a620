import { type E_HOME_TAB_ITEM, HomeConst } from '../../../common/home'
import { Page } from '../../../core/layout/page'
import { backOut } from '../../../engine/ease'
import { stopTweens, tween } from '../../../engine/tween'
import { home_tab_item as layout } from '../../../ui/home/home_tab_item'

const { IMG_TAB_BG, IMG_TAB_BG_NOMAL, IMG_TAB_BG_SELECT } = HomeConst

/** A button of the home's tab bar. */
export class BoxTabItemComp extends Page(layout) {
  private tab: E_HOME_TAB_ITEM | undefined
  private isSelect: boolean | undefined

  /** The tab that it stands for. */
  get unionId(): E_HOME_TAB_ITEM | undefined {
    return this.tab
  }
  set unionId(tab: E_HOME_TAB_ITEM) {
    this.tab = tab
    const { slelect, nomal, name } = IMG_TAB_BG[tab]
    this.bg_nomal.skin = nomal
    this.bg_select.skin = slelect
    this.bg_select.visible = false
    this.bg_lab.skin = IMG_TAB_BG_NOMAL
    this.lab.text = name
  }

  /** Shows whether its tab is the one in view. */
  setSelect(selected: boolean) {
    if (selected === this.isSelect) return
    this.isSelect = selected
    if (selected) this.select()
    else this.deselect()
  }

  /** The picture tips over and grows, then the coloured one takes its place. */
  private select() {
    const { bg_nomal, bg_select, bg_lab, lab } = this
    bg_lab.skin = IMG_TAB_BG_SELECT
    Object.assign(lab, { color: '#27C46B', bold: true, alpha: 1 })
    this.mouseEnabled = false
    const done = () => {
      bg_nomal.visible = false
      this.straighten()
      bg_select.visible = true
    }
    tween(bg_nomal, { rotation: -15, scaleX: 1.1, scaleY: 1.1 }, 300, { ease: backOut, done })
  }

  private deselect() {
    const { bg_nomal, bg_select, bg_lab, lab } = this
    // Another tab may be shown while this one still tips over.
    stopTweens(bg_nomal)
    this.straighten()
    bg_select.visible = false
    bg_nomal.visible = true
    bg_lab.skin = IMG_TAB_BG_NOMAL
    Object.assign(lab, { color: '#FFFFFF', bold: false, alpha: 0.85 })
  }

  private straighten() {
    this.bg_nomal.rotation = 0
    this.bg_nomal.scale(1)
    this.mouseEnabled = true
  }
}
