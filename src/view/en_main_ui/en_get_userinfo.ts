/*
 * Collects a level and, from a child without one, an English name, then posts both. Opening fills
 * the page from the player's record; after that a picked row and the name notice each store their
 * part and run the same check, which lights the submit button. Submitting takes the button's gray
 * flag as its gate, posts, passes the new name on and leaves. Closing by hand takes the same way
 * out, so the guide video can follow in either case.
 */
import { EN_EVENT } from '../../common/lessons/english'
import { studentApi } from '../../common/student_api'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { log, warn } from '../../core/tools/log'
import { oneAtATime } from '../../core/tools/one_at_a_time'
import { onShowTips } from '../../core/tools/overlays'
import { CEnOpenPage } from '../../model/en_main_ui/CEnOpenPage'
import { CEnPlayerInfo } from '../../model/en_main_ui/CEnPlayerInfo'
import { fetchProto } from '../../model/fetchProto'
import { loading } from '../../model/loading'
import { openPage } from '../../model/open_page'
import type { Given } from '../../model/pages/all'
import { fitAgain } from '../../runtime/keep_fitting'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { en_get_userinfo as layout } from '../../ui/en_main_ui/en_get_userinfo'
import { asksAgain } from '../asks_again'
import { fitText } from '../fit_text'

/** From 1 on, how much English a child knows. */
const GRADES = ['零基础', '认识字母，简单词汇', '会句子', '能交流']
const CHOSEN = '#E45C26'
const OTHERS = '#3C505A'
/** Where the button stands below the name's row, and without one. */
const BELOW = { name: 772, grades: 661 }
const NAME = { page_name: '定级弹窗' }

/** Asks how much English the child knows, and for its English name if it has none. */
export class en_get_userinfo extends Page(layout) {
  /**
   * -1 while no row is chosen. 0 is a real choice, so tests of it must compare with >= 0.
   */
  private mSelIndex = -1
  private mUserEnglishName = ''
  private mInTok = true

  constructor() {
    super()
    this.listStr.array = GRADES.map((labAss, i) => ({
      labAss,
      imgGrade: `en_student_res/get_userinfo/grade_${i + 1}.png`,
    }))
    // A row takes its look from mSelIndex when it is rendered, so a new choice shows only after
    // the list is refreshed.
    this.listStr.onRender((cell, index) => {
      const isChosen = index === this.mSelIndex
      cell.imgSel.visible = cell.imgRao.visible = isChosen
      cell.labAss.color = isChosen ? CHOSEN : OTHERS
    })
    this.listStr.onPointer((event, index) => event.type === 'click' && this.choose(index))
    // Gray is a look and a flag here: the tap still reaches submit, which answers it with a tip.
    this.btnSubmit.gray = true
    this.btnSelName.on('click', this, () => openPage('en_set_stellan_name'))
    this.btnSubmit.on('click', this, this.submit)
    this.btnClose.on('click', this, this.leave)
    EventNotice.instance().AddNotice(EN_EVENT.EVENT_SET_ENGLISH_NAME, this, this.takeName)
  }

  override setPageData(open: ParamRespOpenUI, { isUnTok = true }: Given<'en_get_userinfo'>) {
    // If this gives true, nothing below runs: the page isn't filled and no view is reported in
    // this pass.
    if (asksAgain(this, open, () => CEnPlayerInfo.instance().setEnglishData())) return
    this.mInTok = isUnTok
    const user = CPlayerInfo.instance().getUserInfo()?.data
    const name = (this.mUserEnglishName = user?.englishNickName ?? '')
    this.labBirthday.text = user?.birthday ?? ''
    this.boxBirthday.visible = !!user?.birthday
    this.labWelcome.text = name ? `hi~${name}宝贝，欢迎来到星澜课堂！` : 'hi~欢迎来到星澜课堂！'
    fitText(this.labWelcome)
    this.boxTwo.visible = !name
    const y = name ? BELOW.grades : BELOW.name
    // The height loses what the box moves up, so it must be worked out before y is set. From 772
    // to 661 it loses 111; a second call with the same y loses 0.
    this.boxScale.height -= this.boxThree.y - y
    this.boxThree.y = y
    fitAgain(this.boxScale)
    SENSOR.ENGLISH.英语落地页展示(NAME)
    SENSOR.ENGLISH.英语首页曝光({ ...NAME, levelEn: CEnPlayerInfo.instance().getUserLevelStage() })
  }

  private choose(index: number) {
    this.mSelIndex = index
    this.listStr.refresh()
    this.showReady()
  }

  private takeName(name: string) {
    this.labEngName.text = this.mUserEnglishName = name
    fitText(this.labEngName)
    this.showReady()
  }

  /**
   * Row and name may come in either order, as both call this. A child whose name was on record
   * needs only the row.
   */
  private showReady() {
    if (this.mUserEnglishName && this.mSelIndex >= 0) this.btnSubmit.gray = false
  }

  private readonly submit = oneAtATime(async () => {
    SENSOR.ENGLISH.领取按钮点击(NAME)
    if (this.btnSubmit.gray) return onShowTips('请完整填写以上信息再来领取哦~')
    const nickName = this.mUserEnglishName
    const birthday = CPlayerInfo.instance().getUserInfo()?.data?.birthday
    // The rows count from 0 and the types from 1: the last row, index 3, sends 4. A missing or
    // unreadable birthday parses to NaN and goes out as undefined.
    const body = { nickName, proficiencyType: this.mSelIndex + 1, birthDate: Date.parse(birthday ?? '') || undefined }
    try {
      await loading(fetchProto[studentApi.enUserEdit](body, { force: true }))
    } catch (error) {
      log((error as Error).stack)
      // The page stays open with its row and name, so the child can submit again.
      return onShowTips('提交失败，请重试')
    }
    // The name is stored before the notice goes out, because en_main_view reads it back from the
    // player's record when it hears of it.
    CEnPlayerInfo.instance().modifyEnglishName(nickName)
    EventNotice.instance().Emit(EN_EVENT.EVENT_FLUSH_ENGLISH_NAME)
    // Not awaited, so the tip about success doesn't wait for the closing or the video.
    this.leave()
    onShowTips('提交成功', true)
  })

  /** Who hasn't seen how a lesson goes sees it now. Its card on the home goes with that. */
  private async leave() {
    if (!(await this.close()) || !this.mInTok) return
    const player = CEnPlayerInfo.instance()
    // Only an explicit false goes on to the video; a missing record ends here too.
    if (player.getVideoRecordData()?.popup !== false) return
    try {
      await CEnOpenPage.openClassGuideVideo()
      player.getEnCardData().reqEnCardList()
    } catch (error) {
      warn((error as Error).message)
    }
  }
}
