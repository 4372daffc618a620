/*
 * Shows the chapters of one grade as cards, with a row of tabs to change the grade. The shown
 * grade, the current map's code and the cards are shared state: a tab's tap loads another grade
 * and redraws both cards and tabs, while a card's tap is either refused with a voice and a tip or
 * leads into that map. Chapter data must be there before the cards are shown, which the check at
 * the start of setPageData sees to.
 */
import { SENSOR } from '../../../core/analytics/sensor'
import { Page } from '../../../core/layout/page'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { playPkBtnSound } from '../../../core/sound/playPkBtnSound'
import { sayAlone } from '../../../core/sound/say_alone'
import { debug } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import { replyOf } from '../../../model/answers'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { enterMap } from '../../../model/mini_game/class_exercise/enter_map'
import type { Chapter } from '../../../model/mini_game/class_exercise/records'
import { openPage } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import { E_RESOLUTION_TYPE, E_UI_TYPE } from '../../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { select_win as layout } from '../../../ui/mini_game/class_exercise/select_win'
import { asksAgain } from '../../asks_again'
import { ChapterCards } from './ChapterCards'

const TAB = 160
const GAP = 8

/** All maps of a grade: a tap on one goes there. */
export class select_win extends Page(layout) {
  private readonly model = CGameInfo.instance().classInfo
  private readonly cards = new ChapterCards(this.cardList)
  private currentMapCode = ''
  /** The grade whose maps show. */
  private currnetTabNum = this.model.getMapProgress()?.step ?? this.model.getUserInfoToAttendClass()
  /**
   * Set once the closing animation has begun, and never reset.
   */
  private leaving = false

  override setPageData(open: ParamRespOpenUI, { mapCode = '', isAni = false }: Given<'select_win'>) {
    // A truthy answer ends the setup here, before a handler is attached or a card drawn. The
    // request passed in is for the grade chosen when the fields were initialised.
    if (asksAgain(this, open, () => this.model.reqGetChapterListData(this.currnetTabNum))) return
    this.currentMapCode = mapCode
    this.btnClose.on('click', this, this.closeThis)
    this.btnHelp.on('click', this, () => openPage('class_help'))
    this.cardList.onPointer(({ type }, index) => {
      if (type === 'click') this.tapped(index)
    })
    this.tabList.onPointer(({ type }, index) => {
      // The steps are read at the time of the tap, in the same order that initTabList drew them,
      // so the tab's index fits the grade.
      if (type === 'click') this.reqDdta(this.steps[index])
    })
    this.cards.show(mapCode, isAni)
    // Not awaited: the cards and the board appear at once, and the tabs follow when the grades
    // arrive.
    this.reqTabList()
    this.board.initDownWin()
    this.board.downWin()
    SENSOR.RURIRE.游乐园_同步练习_专题菜单显示({ userId: CPlayerInfo.instance().getUserId() })
  }

  // The grades

  private get steps() {
    return this.model.getUserStep().grade
  }

  private async reqTabList() {
    try {
      await this.still(this.model.reqUserArrStep())
      this.initTabList()
    } catch (error) {
      // A failure costs the tabs alone; the cards of the current grade stay usable, so the child
      // gets no message.
      debug(error)
    }
  }

  private initTabList() {
    const { steps, tabList } = this
    // The last tab has no gap after it. Three tabs give 3 * 168 - 8 = 496, and on a board 1000
    // wide the list starts at (1000 - 496) / 2 = 252.
    tabList.width = steps.length * (TAB + GAP) - GAP
    tabList.x = (this.board.width - tabList.width) / 2
    tabList.array = steps.map((step) => ({
      title: `S${step}`,
      di: `class_exercise/page/win/${step === this.currnetTabNum ? 'img_tab' : 'img_tab_select'}.png`,
    }))
  }

  /** Shows the maps of another grade. */
  private async reqDdta(step: number) {
    try {
      await this.still(loading(this.model.reqGetChapterListData(step)), 'chapters')
    } catch (error) {
      // Nobody answered, if there is no word about it.
      return onShowTips(replyOf(error).msg || '您的网络好像有问题')
    }
    // Changed after the answer has come, so a failed request leaves the old grade, its cards and
    // its highlighted tab together. The tabs are drawn last because their pictures depend on this
    // number.
    this.currnetTabNum = step
    this.cards.show(this.currentMapCode)
    // A grade without chapters hides the list; the next one that has some brings it back.
    this.cardList.visible = this.cards.chapters.length > 0
    this.initTabList()
  }

  // The maps

  private tapped(index: number) {
    const chapter = this.cards.chapters[index]
    const refusal = this.cards.refusal(index)
    // No refusal means that the map may be entered; otherwise the refusal brings both the voice
    // and the text.
    if (!refusal) return this.cellClick(chapter)
    sayAlone(`class_exercise/music/${refusal.voice}.wav`, this)
    onShowTips(refusal.text)
  }

  private async cellClick({ textbookId }: Chapter) {
    const here = this.model.getMapProgress()
    if (textbookId === here?.textbookId) return onShowTips('你已经在这个地图里面了!', true)
    // The catalogue of the map being left is part of what enterMap needs. Without one the tap ends
    // here, before the button's sound.
    const catalogue = this.model.getMapRenderDataByMapCode(this.currentMapCode)?.catalogue
    if (!catalogue) return
    playPkBtnSound()
    const from = {
      model: catalogue,
      page: this.currentMapCode,
      type: E_UI_TYPE.LAYER_2,
      resolution: E_RESOLUTION_TYPE.RATIO_PAD,
    }
    // The window stays open if enterMap does not succeed, so the child can choose again.
    if (await enterMap({ from, step: this.currnetTabNum, textbookId, window: this })) this.closeThis()
  }

  private closeThis() {
    // A second tap during the animation, or an enterMap that finishes after the window is gone,
    // must not start the closing again.
    if (this.leaving || this.destroyed) return
    this.leaving = true
    this.board.downWinClose(this, () => this.close())
  }
}
