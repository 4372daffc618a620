/*
 * Fills a card with the pet's name, level, birthday, stars and needs once the bag list request is
 * through. Each need is shown as a count against its limit, four of them with a bar as well. The
 * card opens before the values arrive.
 */
import { EVENT_CLOSE_TASK } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import type { Node } from '../../../engine/node'
import type { FontClip } from '../../../engine/nodes/font_clip'
import { tellFailed } from '../../../model/answers'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { property_info as layout } from '../../../ui/mini_game/common_win/property_info'
import { fitText } from '../../fit_text'
import { closer } from './window'

/** The pet's card, over the playground's map. */
export class property_info extends Page(layout) {
  override readonly ready = 'never'

  override setPageData() {
    const close = closer(this, this.all)
    this.btnClose.on('click', this, async () => {
      // A second tap gets false from close, so the event goes out once, after the board has shut.
      if (await close()) EventNotice.instance().Emit(EVENT_CLOSE_TASK)
    })
    this.ask().catch(tellFailed)
  }

  private async ask() {
    const { getQlInfo: pet } = CGameInfo.instance()
    await this.still(pet.reqBaglist())
    const now = pet.getSpriteInfo()
    const most = pet.getLevelLimit()
    if (!now || !most) return
    this.lvLab.text = `${now.level ?? ''}`
    this.nameLab.text = now.name ?? ''
    fitText(this.nameLab)
    this.dateLab.text = now.birthday ?? ''
    this.starCount.value = now.star ?? 0
    this.labYellow.value = share(now.weary, most.weary)
    this.fill(this.proOrange, this.labOrange, now.hunger, most.hunger)
    this.fill(this.proCyan, this.labCyan, now.clean, most.clean)
    this.fill(this.proYellow, this.labRed, now.mood, most.mood)
    // Only what this level takes; the highest one takes no more.
    const { wisdom: from = 0, nextWisdom = from } = most
    // With 150 learnt, a start of 100 and a next level at 300 this shows 50/200. Without
    // nextWisdom the limit becomes 0.
    this.fill(this.proBlue, this.labBlue, Math.max((now.wisdom ?? 0) - from, 0), nextWisdom - from)
  }

  private fill(bar: Node, count: FontClip, value = 0, most = 0) {
    count.value = share(value, most)
    // A limit of 0 gives a full bar and avoids a division by zero; values above the limit stop at
    // full width.
    bar.width = this.proImg.width * (most > 0 ? Math.min(value / most, 1) : 1)
  }
}

const share = (value = 0, most = 0) => `${Math.floor(value)}/${most}`
