import {
  EVENT_BUY_SUCCESS_CLOSE,
  EVENT_VIOCE_CLOSE,
  EVENT_VIOCE_LIST,
  EVENT_VOICE_CLOSE_OPEN_MUSIC,
  EVENT_VOICE_LITTLE,
  EVENT_VOICE_OPEN_STOP_MUSIC,
  EVENT_VOICE_VISIBLE_FALSE,
} from '../../../../../common/playground/game_events'
import { CDataStatistics } from '../../../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../../../core/analytics/event_keys'
import { EventNotice } from '../../../../../core/event/EventNotice'
import type { NodesOf } from '../../../../../core/layout/layout'
import { Page } from '../../../../../core/layout/page'
import { debug } from '../../../../../core/tools/log'
import type { Label } from '../../../../../engine/nodes/label'
import { tween } from '../../../../../engine/tween'
import { CGameInfo } from '../../../../../model/mini_game/CGameInfo'
import type { Story, StoryType } from '../../../../../model/mini_game/qlSprite/Stories'
import { openPage } from '../../../../../model/open_page'
import { fitBoard } from '../../../../../runtime/fit'
import { vioce_box as layout, TAB, TABS } from '../../../../../ui/mini_game/qlSprite/care/vioce_box'
import { StoryPlayer } from './StoryPlayer'

const HELP = [1, 2, 3, 4, 5, 6].map((n) => `ql_sprite/voicebox/y_0${n}.png`)

const WIDEST_TAB = 200

/** So far the list can be drawn beyond its last row. */
const ROOM = 36

type Card = NonNullable<ReturnType<NodesOf<typeof layout>['listPlay']['getCell']>>

/** The pet's story box. It can be made small, and goes on telling. */
export class vioce_box extends Page(layout) {
  private readonly pet = CGameInfo.instance().getQlInfo
  private readonly player = new StoryPlayer(
    this,
    () => this.pet,
    () => this.redraw(),
  )
  private arrTypeList: readonly StoryType[] = []
  /** The kind that was chosen, the kind whose stories show, and the kind that is told. */
  private applyListIndex = 0
  private shownIndex = 0
  private playListIndex = 0
  private shown: readonly Story[] = []
  /** Bought during this visit, and not heard yet. */
  private readonly arrayTakeNew = new Set<number>()
  /** What the child was offered, by its number in the store: it may look at another one before the first is paid. */
  private readonly offered = new Map<number, Story>()
  private isSmall = false
  private readonly told = {
    [EVENT_VIOCE_LIST]: this.twoListApply,
    [EVENT_VIOCE_CLOSE]: this.closeTwo,
    [EVENT_BUY_SUCCESS_CLOSE]: this.buyEndApplyReq,
    [EVENT_VOICE_VISIBLE_FALSE]: this.vioceChBig,
  }

  override setPageData() {
    fitBoard(this.boxScaleCh, { onPads: 1.14 })
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.VIOCEVIEWSTORYMP3 })
    this.pet.setChangeVioceOpen(true)
    EventNotice.instance().Emit(EVENT_VOICE_OPEN_STOP_MUSIC)
    EventNotice.instance().AddNotices(this, this.told)
    this.listPlay.scroll.elasticDistance = 200
    this.listPlay.scroll.elasticTime = 300
    this.listPlay.onRender((cell, index) => this.onUpdate(cell, this.shown[index]))
    this.listPlay.onPointer(({ type }, index) => type === 'click' && this.onClick(index))
    for (const [i, tab] of this.boxSel.children.entries()) tab.on('click', this, () => this.showYeSel(i))
    this.btnHelp.on('click', this, () => openPage('vioce_help', undefined, { image: HELP }))
    this.btnClose.on('click', this, () => this.closeMyView())
    this.player.allow(false)
    this.listPlay.array = []
    this.markTabs()
    this.pet.reqVioceList(0)
    this.still(this.pet.reqVioceType()).then(({ respData }) => this.nameTabs(respData), debug)
  }

  override onPageUnfold() {
    this.visible = !this.isSmall
  }

  override onPageClose() {
    this.player.end()
    this.pet.setChangeVioceOpen(false)
    EventNotice.instance().Emit(EVENT_VOICE_CLOSE_OPEN_MUSIC)
  }

  // Kinds of stories

  private nameTabs(types: readonly StoryType[]) {
    this.arrTypeList = types
    // A few kinds have room for long names.
    const width = Math.min(WIDEST_TAB, (TABS * TAB.width) / Math.min(TABS, types.length + 1))
    this.imgMove.width = width
    for (const [i, tab] of this.boxSel.children.entries()) {
      tab.x = (i + 0.5) * width
      tab.width = width
      for (const name of ['ground', 'text']) tab.childByName(name)!.width = width
      tab.childByName('lock')!.x = width - 40
      const kind = types[i - 1]
      if (!kind) continue
      tab.childByName<Label>('text')!.text = kind.name
      tab.childByName('lock')!.visible = !kind.count
      tab.mouseEnabled = kind.count > 0
      tab.visible = true
    }
  }

  private async showYeSel(tab: number) {
    this.applyListIndex = tab
    this.markTabs()
    const kind = tab ? this.arrTypeList[tab - 1].subType : 0
    if (await this.still(this.pet.reqVioceList(kind, tab !== this.playListIndex))) return
    // The stories of the tab before still show.
    this.applyListIndex = this.shownIndex
    this.markTabs()
  }

  private markTabs() {
    for (const [i, tab] of this.boxSel.children.entries()) {
      const isChosen = i === this.applyListIndex
      tab.childByName<Label>('text')!.color = isChosen ? '#ffffff' : '#80888d'
      tab.scale(isChosen ? 1.1 : 1)
      if (isChosen) tween(this.imgMove, { x: tab.x - tab.width / 2 }, 200)
    }
  }

  // Stories

  /** They are here: those of the kind that is told, or of another one. */
  private twoListApply(isOther: boolean) {
    this.shown = this.pet.getVioceList()
    this.shownIndex = this.applyListIndex
    if (!isOther) this.take()
    const { scroll } = this.listPlay
    this.listPlay.array = this.shown.map(() => ({}))
    this.listPlay.scrollTo(0)
    scroll.max += ROOM
  }

  /** From now on the stories that show are told one after the other. */
  private take() {
    const { player, shown } = this
    this.playListIndex = this.shownIndex
    player.arrList = shown
    player.indexSel = shown.findIndex(({ id }) => id === player.story?.id)
    player.allow(shown.length > 0)
  }

  private redraw() {
    // What was begun is no longer new, whoever began it.
    if (this.player.story) this.arrayTakeNew.delete(this.player.story.id)
    this.listPlay.refresh()
  }

  private onUpdate(cell: Card, story: Story | undefined) {
    if (!story) return
    const { player } = this
    const isTold = !!player.story && story.rurireItemId === player.story.rurireItemId
    cell.imgBg.skin = story.itemIconFileUrl ?? ''
    cell.labMp3Name.text = story.itemName
    cell.imgIsCl.visible = cell.boxStatus.visible = isTold
    cell.card.scale(isTold ? 1.1 : 1)
    cell.imgLock.visible = !story.count
    cell.imgIsRead.visible = !!story.played
    cell.imgNew.visible = this.arrayTakeNew.has(story.id)
    if (!isTold) return cell.aniIsPlay.stop()
    cell.labStatus.text = player.isPaused ? '已暂停' : '播放中'
    if (player.isPaused) cell.aniIsPlay.stop()
    else cell.aniIsPlay.play(0, true, false)
  }

  private onClick(index: number) {
    const story = this.shown[index]
    if (!story) return
    if (!story.count) return this.openBuyWin(story, index)
    this.take()
    this.player.start(index)
  }

  private openBuyWin(story: Story, selIndex: number) {
    this.offered.set(story.rurireItemId, story)
    const { itemIconFileUrl: imgUrl, itemBuyPrice: price, rurireItemId: buyId, itemName: buyName } = story
    openPage('buyMusic', { imgUrl, price, buyId, selIndex, buyName })
  }

  /** It was bought: now it can be heard. */
  private buyEndApplyReq(buyId: number) {
    const story = this.offered.get(buyId)
    if (!story) return
    story.count = true
    this.arrayTakeNew.add(story.id)
    const { id, itemName, itemBuyPrice } = story
    const reqObj = { buyStoryID: id, buyStoryName: itemName, buyStory: 1, storyStar: itemBuyPrice }
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.VIOCESTORYSPENDSTAR, reqObj })
    this.listPlay.refresh()
  }

  // The box itself

  /** Makes it small: the story goes on, and the room can be used. */
  private closeMyView() {
    this.isSmall = true
    this.visible = false
    EventNotice.instance().Emit(EVENT_VOICE_LITTLE)
  }

  private vioceChBig() {
    this.isSmall = false
    this.visible = true
  }

  private closeTwo() {
    this.close()
  }
}
