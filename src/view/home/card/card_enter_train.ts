/*
 * Fills the two-part layout with a beginner's course on the left and practice on the right. The
 * record kept by `initData` decides the wording of the buttons, and the click handlers read it
 * again for the event they report and, on the left, for whether there is a course to open. Each
 * half also depends on a switch of its own.
 */
import { HomeConst } from '../../../common/home'
import { E_PAGE_TYPE } from '../../../common/page_types'
import { E_GAME_PAGE } from '../../../common/playground/playground'
import { SENSOR } from '../../../core/analytics/sensor'
import { Page } from '../../../core/layout/page'
import { HomeSwitch } from '../../../core/session/HomeSwitch'
import { warn } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import { HomeMethod } from '../../../model/home/HomeMethod'
import { HomeStudy } from '../../../model/home/HomeStudy'
import type { HomeCard } from '../../../model/home/home_records'
import { card_enter } from '../../../ui/home/card_enter'
import { dress } from './parts/faces'
import { showHalves } from './parts/halves'

/** What a child that has just been enrolled can begin with; `finished` 0 was never begun. */
interface Training {
  beginner?: { finished?: number; recordCid?: number; campId?: number } | null
  practice?: { finished?: number } | null
}

/** A new child's first steps: the beginner's course, and practice in the playground. */
export class card_enter_train extends Page(card_enter) {
  private training: Training = {}

  initData({ cardData }: HomeCard<Training>) {
    SENSOR.HOME['入学训练卡片-曝光']({})
    this.training = cardData ?? {}
    const { beginner, practice } = this.training
    // The layout is shared with the card of enrolment tasks, so title, icons and texts are all
    // replaced here.
    this.imgTitle.skin = 'pages/card/card_title_3.png'
    this.leftIcon.skin = 'pages/card/icon_tag_03.png'
    this.rightIcon.skin = 'pages/card/icon_tag_04.png'
    this.leftTitleName.text = '入门课'
    this.rightTitleName.text = '闯关练习'
    this.leftWriting.text = '打下学习基础'
    this.rightWriting.text = '趣味闯关，赢取宝箱'
    const { IMG_BTN_BG_ORANGE } = HomeConst
    // Only an exact 0 reads as not begun. A null record also gets the wording for a second time,
    // but its half is left out below.
    dress(this.bgLeft, this.labelEval, IMG_BTN_BG_ORANGE, beginner?.finished === 0 ? '去学习' : '再次学习')
    dress(this.bgRight, this.labelMake, IMG_BTN_BG_ORANGE, practice?.finished === 0 ? '去闯关' : '再次闯关')
    this.btnLeft.on('click', this, this.onGoToCourse)
    this.btnRight.on('click', this, this.onLoadRes)
    // Both switches are taken off the instance and called bare, so they have to work without a
    // `this`.
    const { introductoryCourseCard, breakthroughPractice } = HomeSwitch.instance()
    showHalves(this.box_left, this.box_right, [
      !!beginner && introductoryCourseCard(),
      !!practice && breakthroughPractice(),
    ])
  }

  private onGoToCourse() {
    // The fallback to an empty object makes a missing record end in the tip below instead of
    // throwing.
    const { finished, recordCid, campId } = this.training.beginner ?? {}
    SENSOR.STUDENT['学习入门课（入门课卡片）']({})
    SENSOR.HOME[finished ? '入学训练卡片-再次学习' : '入学训练卡片-去学习']({})
    // The two ids only prove that there is a course; they aren't handed on to the page. If either
    // is 0 or missing, the child is told to book first.
    if (recordCid && campId) return HomeMethod.instance().openH5View(E_PAGE_TYPE.NIBO_MIND)
    warn('h5/card_enter_train onGoToCourse recordCid/campId is 0')
    onShowTips('暂无入门课，请先约课~')
  }

  private onLoadRes() {
    SENSOR.HOME[this.training.practice?.finished ? '入学训练卡片-再次闯关' : '入学训练卡片-去闯关']({})
    HomeStudy.instance().loadPlayGameRes(E_GAME_PAGE.DAILY_PRACTICE)
  }
}
