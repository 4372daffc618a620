/*
 * Shows the things the pet owns in two tabs, food and cleaning, with a description of the selected
 * one. `badType` holds the open tab, and the list, the description and the use button all go by
 * it. choose sets it, shows what is known already and sends a request; EVENT_APPLY_BAD then draws
 * the list anew from CGameInfo, which holds the things themselves.
 */
import { EVENT_APPLY_BAD } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { quadOut } from '../../../engine/ease'
import type { Image } from '../../../engine/nodes/image'
import { tween } from '../../../engine/tween'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { openClean, openEat } from '../../../model/mini_game/qlSprite/openers'
import type { BagItem } from '../../../model/mini_game/store/bag'
import { pack_main as layout } from '../../../ui/mini_game/pack/pack_main'
import { fitLines, fitText } from '../../fit_text'
import { closer, darken } from '../common_win/window'

/**
 * These numbers are compared with the `type` of the things in the bag, so they have to match that
 * data.
 */
enum E_BAD_TYPE {
  FOOD = 1,
  CLEAN = 2,
}

/** What a tab's things do for the pet, and where the pet gets them. */
const KINDS = {
  [E_BAD_TYPE.FOOD]: { icon: 'icon_baoshi', gain: ({ hunger }: BagItem) => `饱腹+${hunger}`, use: openEat },
  [E_BAD_TYPE.CLEAN]: { icon: 'icon_qingjie', gain: ({ clean }: BagItem) => `清洁+${clean}`, use: openClean },
}

/** The pet's things. They are used where the pet eats or is washed. */
export class pack_main extends Page(layout) {
  private badType = E_BAD_TYPE.FOOD
  private readonly notices = { [EVENT_APPLY_BAD]: this.showThings }

  override setPageData() {
    const close = closer(this, this.board, this.bg)
    for (const node of [this.btnClose, this.bg]) node.on('click', this, close)
    this.tabFood.on('click', this, () => this.choose(E_BAD_TYPE.FOOD))
    this.tabClean.on('click', this, () => this.choose(E_BAD_TYPE.CLEAN))
    this.btnUse.on('click', this, () => {
      close()
      KINDS[this.badType].use()
    })
    this.btnResPack.on('click', this, this.tidyUp)
    this.listPack.selectEnable = true
    this.listPack.onSelect((index) => this.describe(index))
    // A cell's background marks it as the selected one.
    this.listPack.onRender((cell, index) => {
      cell.childByName<Image>('bgImg')!.visible = index === this.listPack.selectedIndex
    })
    EventNotice.instance().AddNotices(this, this.notices)
    darken(this.bg)
    this.choose(E_BAD_TYPE.FOOD)
  }

  /** Back to the first things. */
  private tidyUp() {
    const { scroll } = this.listPack
    // A scroll still under way is stopped first, so that it doesn't work against the tween.
    scroll.stop()
    tween(scroll, { value: 0 }, 400, { ease: quadOut })
  }

  /**
   * Filtered afresh at each use, in the order of the bag. An index in the list is therefore also
   * an index here, as long as the list was drawn from the same bag.
   */
  private get things(): BagItem[] {
    return CGameInfo.instance()
      .getQosBadList()
      .filter(({ type }) => type === this.badType)
  }

  /** Shows a tab as far as it is known, and asks what is in it now. */
  private choose(type: E_BAD_TYPE) {
    this.badType = type
    this.tabFood.childByName('bg')!.visible = type === E_BAD_TYPE.FOOD
    this.tabClean.childByName('bg')!.visible = type === E_BAD_TYPE.CLEAN
    // With nothing in the bag at all, the list is left as it is until the event comes, so the
    // picture for an empty tab isn't put up too early.
    if (CGameInfo.instance().getQosBadList().length) this.showThings()
    CGameInfo.instance().reqQosBad(type)
  }

  private showThings() {
    const { things } = this
    this.listPack.array = things.map(({ iconUrl, count }) => ({ imgType: iconUrl, numFont: `${count}` }))
    this.listPack.visible = things.length > 0
    this.listPack.bar.visible = this.listPack.scroll.max > 0
    this.imgEmpty.visible = !things.length
    this.btnUse.disabled = !things.length
    // The index goes through -1 so that 0 is a change even if the first cell was selected before:
    // after a change of tab another thing lies there.
    this.listPack.selectedIndex = -1
    this.listPack.selectedIndex = 0
  }

  private describe(index: number) {
    // Undefined for -1 and for an empty tab. The texts below then show dashes, and the picture
    // gets an empty skin.
    const thing = this.things[index]
    const { icon, gain } = KINDS[this.badType]
    this.imgTypeBig.skin = thing?.iconUrl ?? ''
    this.labTypeName.text = thing?.name ?? '----'
    fitText(this.labTypeName)
    this.imgChange1.skin = `ql_sprite/public/${icon}.png`
    this.labAttrOne.text = thing ? gain(thing) : '----'
    this.labAttrTwo.text = thing ? `心情+${thing.mood}` : '----'
    this.labUseTxt.text = `道具描述：${thing?.description ?? ''}`
    fitLines(this.labUseTxt)
  }
}
