import { clock } from '../../../clock/clock'
import { E_MESSAGE_KEY } from '../../../common/host_messages'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { SENSOR } from '../../../core/analytics/sensor'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { sayAlone } from '../../../core/sound/say_alone'
import { debug, log, warn } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import { openHostPage } from '../../../model/host_page'
import { loading } from '../../../model/loading'
import type { AchievementMessage } from '../../../model/mini_game/achievement/achievement'
import { E_BUILD_NAME, E_RED_DOC_TYPE } from '../../../model/mini_game/CRedDoc'
import { askForTower } from '../../../model/mini_game/class_exercise/tower'
import { hasCoinMall, openOldStore, openPublicTextPop, openTask } from '../../../model/mini_game/openers/park'
import {
  getOpenSpriteWnd,
  knowsPet,
  openCleanMode,
  openEatMode,
  openSleepMode,
  openSpriteWnd,
} from '../../../model/mini_game/qlSprite/openers'
import { GROWN } from '../../../model/mini_game/qlSprite/qlInfo'
import { E_STATUS } from '../../../model/mini_game/qlSprite/records'
import { E_ITEM_TYPE } from '../../../model/mini_game/store/CSTORE'
import { openPage } from '../../../model/open_page'
import { pageRequest } from '../../../model/pages/all'
import { newWish } from '../../../model/while_here'
import { terrok } from '../../../terrok/terrok'
import { E_BUILD_TYPE } from '../../../ui/mini_game/park_buildings'
import { openTROPHY } from '../achievement/openWall'
import { ParkExits } from './ParkExits'
import { TowerGuide } from './TowerGuide'

const { TOWER, PAVILION, TROPHY, EXP, BANK, GLASS } = E_BUILD_TYPE

const CLOSED = '当前建筑正在建设中'
const NO_BUILD = 'game_res/game_public/music/no_build.wav'
const PACKAGE = 'exercise_h5_res'
const PACKAGE_IS_HERE = E_MESSAGE_KEY.EVENT_DOWN_LOAD_NOTNE_RESOURCE_END

/** Where the pet gets what the star store sells. */
const USES: Partial<Record<E_ITEM_TYPE, () => Promise<boolean>>> = {
  [E_ITEM_TYPE.FOOD]: openEatMode,
  [E_ITEM_TYPE.CLEAN]: openCleanMode,
  [E_ITEM_TYPE.MUSIC]: openSleepMode,
}

/** Where the board's tasks are done. */
const eventType = {
  preview: 'course.preview',
  attend: 'course.attend',
  homework: 'course.homework',
  review: 'course.review',
  subject_test: 'course.subject_test',
  stage_test: 'course.stage_test',
  feed: 'sprite.feed',
  shower: 'sprite.shower',
  sleeping: 'sprite.sleeping',
  shopping: 'mall.shopping',
  playing_pk: 'game.playing_pk',
  openning_notice: 'activity.opening_notice',
} as const

/** What lies behind the buildings and buttons of the playground. */
export abstract class ParkDoors extends ParkExits {
  protected readonly guide = new TowerGuide(this, this.hub.pk)
  /** Whether the child is on its way into the tower, whose package is being fetched. */
  private wantsTower = () => false
  /** It is about to open. */
  private isTowerComing = false
  private wishes = 0

  /** The child wants something. Tells later whether it still does: it may have tapped something else, or left. */
  protected newWish(): () => boolean {
    const wish = ++this.wishes
    const isHere = newWish()
    return () => wish === this.wishes && !this.isLeft && isHere()
  }

  /** A building was tapped. */
  buildResponse(type: E_BUILD_TYPE) {
    this.wantsTower = () => false
    const doors = this.hub.redDocInfo
    if (type === TOWER) {
      if (doors.getClassExercise() || doors.getDailyExercise()) {
        this.guide.setTowerGuideFlag()
        this.checkGameRes()
      } else this.openDeafaulWin()
      const userId = CPlayerInfo.instance().getUserId()
      SENSOR.RURIRE.游乐园_点击智慧城堡按钮({ userId, park_time: `${clock.now()}` })
    } else if (type === PAVILION && doors.getPK()) this.openMySt()
    else if (type === TROPHY) this.openTROPHY()
    else if (type === EXP) this.visitPet()
    else if (type === BANK && doors.getUnLockStatus(E_BUILD_NAME.ADVENTURE)) this.openCamp()
    else if (type === GLASS) this.enterStore()
    else this.openDeafaulWin()
  }

  /** Nobody can go in there yet. */
  openDeafaulWin() {
    onShowTips(CLOSED)
  }

  // The tower: its package may have to be fetched first

  private checkGameRes() {
    const needed = CPlayerInfo.instance()
      .getAppConfig()
      ?.data?.res_list?.filter(({ name }) => name === PACKAGE)
    if (!needed?.length) return void this.judgeTowerWorldAni()
    this.wantsTower = this.newWish()
    const params = { res_list: needed }
    // Without a host there is nothing to fetch, and this page hears at once that all is here.
    if (CPlayerInfo.instance().getIsH5()) terrok.sendMessageSyn({ messageName: PACKAGE_IS_HERE, data: params })
    else openHostPage('downloadNotNecessaryResource', params)
  }

  /** A package is here: the tower opens if the child waits for it. */
  openMapByresDownLoadEnd() {
    if (this.wantsTower()) this.judgeTowerWorldAni()
    this.wantsTower = () => false
  }

  async judgeTowerWorldAni() {
    const isWanted = this.newWish()
    this.isTowerComing = true
    const params = await askForTower()
    if (params && isWanted()) await this.goTo(pageRequest('tower', params))
    this.isTowerComing = false
  }

  // The arena, the camp, the achievements

  /** The flag leads straight to the sudoku tournament. */
  openArena(openSudoKing = false) {
    this.goTo(pageRequest('new_pkmain', { openSudoKing }))
  }

  openMySt() {
    this.openArena()
  }

  async openCamp() {
    SENSOR.RURIRE.进入复习课中心({})
    if (await this.goTo(pageRequest('base_camp'))) CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.DVENTURE_CAMP })
  }

  async openTROPHY() {
    await openTROPHY(this.newWish(), { messageUpGrade: this.imgUpGrade2021.visible })
    if (!this.isLeft) this.updateAchievementRed()
  }

  /** A dot on the hall says that there are new medals. */
  updateAchievementRed() {
    this.achievemenIcon.visible = this.hub.achievement.getmAchievementBadgeData().length > 0
  }

  /** Shows what the child has reached. On its way into the tower it hears of it the next time: it would lie over the tower. */
  openTip(achievementData: AchievementMessage[], boo?: boolean) {
    if (!this.wantsTower() && !this.isTowerComing) loading(openPage('achievement_tip', { achievementData, boo }))
  }

  // The stores

  private enterStore() {
    const player = CPlayerInfo.instance()
    if (!player.getQingliShopSwitch()) return this.sayNo('商城暂停营业中!')
    if (hasCoinMall()) return this.openNibosMall()
    if ((this.hub.getQlInfo.getSpriteInfo()?.level ?? 0) >= GROWN) return this.openStore()
    this.sayNo('精灵等级到达4级开放哦!')
  }

  openStore() {
    loading(openOldStore(E_ITEM_TYPE.FOOD, true, this.newWish()))
  }

  openNibosMall() {
    SENSOR.NIBOSMALL['青栗商城（学生端）_入口']({ button_name: '乐园-青栗商城（学生端）' })
    this.goTo(pageRequest('nibos_mall_main', { entrance: 1, jump: -1 }))
  }

  private async sayNo(text: string) {
    if (await openPublicTextPop(text)) sayAlone(NO_BUILD)
  }

  // The pet

  private visitPet() {
    const player = CPlayerInfo.instance()
    const isOpen = player.getSpriteHome()
    const userId = player.getPlayerInfo().id
    SENSOR.RURIRE.游乐园_打开精灵之家({ entrance: '游乐园', switchStatus: isOpen ? '开' : '关', userId })
    if (isOpen) this.switchUI()
    else this.openSmallTip('需要前往功能设置里打开精灵之家~')
  }

  /** Into the pet's home, whose way back leads here again. */
  async switchUI() {
    const isWanted = this.newWish()
    if (!(await knowsPet()) || !isWanted()) return
    if (await this.goTo({ ...getOpenSpriteWnd(), params: [] })) this.leaveGround()
  }

  /** Into the pet's home to put it to bed; tells whether that stands. */
  async onOpenZinnySpirit(): Promise<boolean> {
    const pet = this.hub.getQlInfo
    const isWanted = newWish()
    try {
      const status = await loading(pet.checkStatus())
      if (!isWanted()) return false
      if (status === E_STATUS.WAIT) openPage('jg_win')
      if (status !== E_STATUS.NEW_USER && status !== E_STATUS.END) return false
      await loading(pet.reqIndex())
    } catch (error) {
      // The child was told.
      debug(error)
      return false
    }
    return isWanted() && openSpriteWnd(1001, undefined, undefined, 2)
  }

  /** The child wants to use what it has bought in the star store. */
  protected useBought(type: E_ITEM_TYPE) {
    const enter = USES[type]
    enter ? this.leaveFor(enter) : this.closeThis()
  }

  /** What the pet needs. */
  async openInfo() {
    log((await openPage('property_info')) ? '精灵信息打开成功' : '精灵信息打开失败')
  }

  // The boards

  openNotice() {
    const { redDocInfo } = this.hub
    if (!redDocInfo.getNotice()) return this.openTips('暂无公告')
    redDocInfo.updateRedDocStatus(E_RED_DOC_TYPE.NOTICE, false)
    this.imgNotice.visible = false
    openPage('notice')
  }

  async openTask() {
    if (!(await openTask(this.newWish())) || !this.redTask.visible) return
    this.redTask.visible = false
    this.hub.task.reqReadMassage().catch(warn)
  }

  /** Goes where a task is done. */
  taskGoType(event: string) {
    const doors = this.hub.redDocInfo
    switch (event) {
      case eventType.preview:
      case eventType.attend:
      case eventType.homework:
      case eventType.review:
      case eventType.subject_test:
      case eventType.stage_test:
        return this.closeThis()
      case eventType.feed:
        return this.leaveFor(openEatMode)
      case eventType.shower:
        return this.leaveFor(openCleanMode)
      case eventType.sleeping:
        return this.leaveFor(() => this.onOpenZinnySpirit())
      case eventType.shopping:
        return hasCoinMall() ? this.openNibosMall() : this.openStore()
      case eventType.playing_pk:
        return doors.getPK() ? this.openMySt() : void openPage('task_tip', '功能已被关闭!')
      case eventType.openning_notice:
        return doors.getNotice() ? this.openNotice() : onShowTips('暂无公告')
    }
  }

  openTips(text: string) {
    openPublicTextPop(text)
  }
  openSmallTip(text: string) {
    openPage('common_small_tip', text)
  }
}
