/*
 * Runs the study tab: a row of fixed doors from the layout, followed by a frame whose entries
 * depend on the child. The home's configuration first shows or hides the doors, then the remaining
 * ones close ranks, and only then are the further entries asked for, one by one. Each entry names
 * the method of this page that its tap calls. Taps are reported to analytics and handed on to the
 * home, lesson and playground models, so little state is kept here beyond the nodes themselves.
 */
import { toBoolean } from '../../common/convert'
import { EVENT_SPRITE_STATUS } from '../../common/events'
import { E_HOME_TAB_ITEM } from '../../common/home'
import { E_SUBJECT_TYPE } from '../../common/lessons/subjects'
import { E_GAME_PAGE, type GamePage } from '../../common/playground/playground'
import { settings } from '../../common/settings'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { legible, scaleIn } from '../../core/layout/legible'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { getIsPc } from '../../core/tools/device'
import { log, warn } from '../../core/tools/log'
import { Node } from '../../engine/node'
import { Label } from '../../engine/nodes/label'
import type { Playback } from '../../engine/sound/playback'
import { sound } from '../../engine/sound/sound'
import { HomeControl } from '../../model/home/HomeControl'
import { HomeData } from '../../model/home/HomeData'
import { HomeStudy } from '../../model/home/HomeStudy'
import { Yunfanwu_push } from '../../model/home/Yunfanwu_push'
import { MyClassControl } from '../../model/myclass/MyClassControl'
import { openAddress } from '../../model/open_address'
import { openPage } from '../../model/open_page'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { page_study as layout } from '../../ui/home/page_study'
import { fillHome } from './comp/fill_home'
import { SIDE_ENTRIES, type SideEntry } from './comp/side_entries'

const CLOSED_SOUND = './pages/audio/mainui_zinnySprite.wav'

/** Middle of the first column of further entries, and the way to the next. */
const FIRST = 247
const APART = 286
/** What the frame leaves free behind itself. */
const AIR = 26

/** The study tab. The home page builds it when the tab is first shown, and keeps it. */
export class page_study extends Page(layout) {
  /**
   * The last playback of the explanation, kept so that another tap can stop it before it starts
   * again.
   */
  private closedSound: Playback | undefined

  constructor() {
    super()
    this.btn_course.on('click', this, this.onOpenMyCourse)
    this.btn_evaluation.on('click', this, this.onOpenEvaluationCenter)
    this.btn_record.on('click', this, this.onOpenRecordCourse)
    this.btn_playGround.on('click', this, () => this.openLoadRes(E_GAME_PAGE.GAME_MAINCITY))
    this.btn_nibosMall.on('click', this, () => this.openLoadRes(E_GAME_PAGE.NIBOS_MALL))
    this.lab_more.bold = !getIsPc()
    // A pad shows the playground, and where the next room begins; tablets show all doors, and where their frame begins.
    fillHome(this.content, this.content.height, HomeData.instance().isIpad ? 1780 : 1560)
  }

  /** Applies the service's switches and fills the frame of further entries; once, right after it was built. */
  initAppEnterUI() {
    // Without a configuration the doors stay as the layout has them, and no further entries are
    // asked for. The entries are counted from 0 at each run, so a second run would lay new boxes
    // over the first ones.
    const config = HomeData.instance().enterConfig
    if (!config) return
    const doors = {
      my_course_centre: this.btn_course,
      evaluation_centre: this.btn_evaluation,
      record_centre: this.btn_record,
      amusement_park: this.btn_playGround,
      shop_qingli: this.btn_nibosMall,
    }
    for (const [key, door] of Object.entries(doors)) {
      // A value of 0 hides its door. A key that is missing leaves the door alone and is only
      // logged.
      if (config[key]) door.visible = toBoolean(config[key].value)
      else HomeStudy.instance().errorLog(key)
    }
    // Needs the final visibility of the doors, so it comes after the loop above. It also moves the
    // frame, which the entries then fill from within.
    this.closeGaps()
    this.checkModuleEnter().catch(warn)
  }

  // The doors

  onOpenMyCourse() {
    SENSOR.STUDENT.学生端_首页_我的课程({})
    SENSOR.HOME['全部课程-学习页']({})
    MyClassControl.ins().enableMyClassMainView(true)
  }

  onOpenEvaluationCenter() {
    SENSOR.HOME['测评中心-学习页']({})
    HomeControl.instance().openEvaluationCenter()
  }

  onOpenRecordCourse() {
    SENSOR.HOME['学习录播课-学习页']({})
    HomeControl.instance().openRecordCourse()
  }

  // The further entries

  onOpenYunfanwu() {
    SENSOR.HOME['云帆屋入口-学习页-点击']({})
    const { yunfanwuLink, isPortraitYFW } = HomeData.instance()
    // The address takes the orientation as 1 or 0, not as a boolean.
    openAddress(yunfanwuLink, { isPortrait: isPortraitYFW ? 1 : 0 })
    Yunfanwu_push.instance.pushYunfanwu('学习页-云帆屋')
  }

  onOpenSpeak() {
    SENSOR.HOME['语文入口-学习页-点击']({})
    MyClassControl.ins().openMyClassMainView(E_SUBJECT_TYPE.CHINESE)
  }

  onOpenProgram() {
    SENSOR.HOME['编程入口-学习页-点击']({})
    HomeControl.instance().openProgram()
  }

  onOpenEnglish() {
    SENSOR.ENGLISH.英语入口点击({ levelEn: '', message: '' })
    SENSOR.HOME['英语入口-学习页-点击']({})
    HomeControl.instance().setCurTabId(E_HOME_TAB_ITEM.STUDY)
    HomeControl.instance().onReadyOpenEnglish()
  }

  /** The pet's home has hours, which parents set. */
  onBtnSpriteHome() {
    SENSOR.HOME['青栗精灵-学习页']({})
    // This way out comes before the status event and the check of the hours, so neither matters in
    // that mode.
    if (settings.padReview) return void openPage('prak_view')
    SENSOR.STUDENT.学生端_首页_青栗精灵({})
    EventNotice.instance().Emit(EVENT_SPRITE_STATUS)
    const player = CPlayerInfo.instance()
    const isOpen = player.getSpriteHome()
    SENSOR.RURIRE.游乐园_打开精灵之家({
      entrance: '首页主入口',
      switchStatus: isOpen ? '开' : '关',
      userId: player.getUserId(),
    })
    // The report above is sent either way, with the switch's state, so taps on a closed home are
    // counted too.
    if (isOpen) return this.openLoadRes(E_GAME_PAGE.ZINNY_SPRITE)
    log('精灵之家开关关闭，无法进入青栗精灵')
    // Quick taps would otherwise play the explanation several times over itself.
    this.closedSound?.stop()
    this.closedSound = sound.play(CLOSED_SOUND, { page: this })
  }

  /**
   * Shared by two doors and the pet. Only the two doors are reported here, because onBtnSpriteHome
   * has already sent its own reports when it gets here.
   */
  private openLoadRes(target: GamePage) {
    if (target === E_GAME_PAGE.GAME_MAINCITY) SENSOR.HOME['青栗游乐园-学习页']({})
    if (target === E_GAME_PAGE.NIBOS_MALL) SENSOR.HOME['青栗商城-学习页']({})
    HomeStudy.instance().loadPlayGameRes(target)
  }

  /** The others move up into the places of doors that are switched off. */
  private closeGaps() {
    // Evaluations and recorded lessons share a column, which closes only if both are hidden. The
    // frame comes last, so its own visibility opens no gap.
    const { btn_course, btn_evaluation, btn_record, btn_playGround, btn_nibosMall, sideFrame } = this
    const columns = [[btn_course], [btn_evaluation, btn_record], [btn_playGround], [btn_nibosMall], [sideFrame]]
    // Left edges are measured before anything moves, since the loop below changes `x` as it goes.
    // The pivot is taken off so that doors with different pivots compare.
    const places = columns.map(([door]) => door.x - door.pivotX)
    // Grows with each hidden column by the distance to the next one. With left edges at 100, 400
    // and 700 and the first column hidden, the gap becomes 300: the second moves to 100 and the
    // third to 400.
    let gap = 0
    columns.forEach((doors, i) => {
      for (const door of doors) door.x -= gap
      if (places[i + 1] && !doors.some(({ visible }) => visible)) gap += places[i + 1] - places[i]
    })
  }

  /** Places the entries that this child has, one after the other as their questions are answered. */
  private async checkModuleEnter() {
    let count = 0
    for (const entry of SIDE_ENTRIES) {
      // An entry may answer at once or with a promise. A rejected question counts as no, so the
      // entries after it are still asked.
      const isOpen = await this.still(Promise.resolve(entry.isOpen())).catch(() => false)
      if (!isOpen) continue
      // The count rises only for entries that are placed, so those the child lacks leave no hole.
      // Waiting for each answer in turn keeps the order of SIDE_ENTRIES, however long one takes.
      this.createItem(entry, count++)
      entry.shown?.({})
      this.sideFrame.visible = true
    }
    if (!count) this.sideFrame.destroy()
  }

  private createItem({ name, icon, motion, tap }: SideEntry, index: number) {
    const box = new Node()
    box.name = name()
    box.size(250, 250)
    box.anchorX = box.anchorY = 0.5
    // Two entries to a column, the even index above the odd one: index 3 is in column 1, lower
    // row, at 247 + 286 = 533 and 225 + 340 = 565.
    const column = Math.floor(index / 2)
    box.pos(FIRST + APART * column, 225 + 340 * (index % 2))
    // As much room behind the last column as before the first.
    this.sideFrame.width = 2 * FIRST + APART * column + AIR
    const picture = new ImageRunTime()
    picture.skin = icon
    picture.pos(125, 118)
    picture.size(172, 172)
    picture.motion = !!motion
    const label = new Label()
    Object.assign(label, { text: name(), x: 0, y: 218, width: 250, height: 38, font: 'HuaKang' })
    const fontSize = legible(36, scaleIn(this.sideFrame))
    Object.assign(label, { fontSize, align: 'center', valign: 'middle', color: '#36515B' })
    // `tap` is the name of a method of this page, looked up when the tap comes. The methods for
    // further entries have no direct call in this class, so renaming one means changing the entry
    // that names it.
    box.on('click', this, () => this[tap]())
    box.addChild(picture)
    box.addChild(label)
    this.sideFrame.addChild(box)
  }
}
