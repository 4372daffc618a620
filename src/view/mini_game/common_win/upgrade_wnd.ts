import { clock } from '../../../clock/clock'
import { Page } from '../../../core/layout/page'
import { getIsOther } from '../../../core/tools/device'
import { warn } from '../../../core/tools/log'
import { sound } from '../../../engine/sound/sound'
import { tween } from '../../../engine/tween'
import { listOf } from '../../../model/answers'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { openStore } from '../../../model/mini_game/openers/park'
import { E_ITEM_TYPE } from '../../../model/mini_game/store/CSTORE'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'
import { E_PARAM_PASS_TYPE } from '../../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { upgrade_wnd as layout } from '../../../ui/mini_game/common_win/upgrade_wnd'

const SOUNDS = ['37_elf_level1', '38_elf_level2'].map((name) => `ql_sprite/sound/${name}.wav`)

/** Where the four stars light up, in the first round and in the second. */
const ROUNDS = [
  [
    [145, 67],
    [340, 231],
    [-13, 261],
    [314, 142],
  ],
  [
    [-7, 283],
    [352, 331],
    [294, 121],
    [188, 253],
  ],
] as const
/** Ms from one star to the next. */
const BEAT = 200
/** From this level on there are things that only now can be had. */
const GIFTS = 5
/** How far the ribbon unrolls to each side. */
const RIBBON = 291

/** Gives the pet its next level, and celebrates it. */
export class upgrade_wnd extends Page(layout) {
  override readonly ready = 'later'
  private star = 0
  private round = 0

  override setPageData(open: ParamRespOpenUI) {
    // The pet got its level before the restart, or it is offered again.
    if (open.paramsPassType === E_PARAM_PASS_TYPE.RECOVER) return void this.close()
    open.pagePrepared()
    this.levelUp()
  }

  override onPageClose() {
    for (const path of SOUNDS) sound.stop(path)
  }

  private async levelUp() {
    try {
      const { data } = await this.still(CGameInfo.instance().getQlInfo.spriteUpgrade())
      const level = data?.sprite?.level ?? 0
      const gifts = level >= GIFTS ? listOf(data?.unlockedItems) : []
      this.level.value = level
      this.offerWayOut(gifts.length > 0)
      this.celebrate()
      this.showGifts(gifts)
    } catch (error) {
      // The child was told. There is nothing to celebrate.
      warn(error)
      this.close()
    }
  }

  private offerWayOut(hasGifts: boolean) {
    // It may have learnt enough for more than one level.
    const leave = async () => {
      if (await this.close()) CGameInfo.instance().getQlInfo.offerLevel()
    }
    this.btnShop.visible = hasGifts
    this.btnShop.on('click', this, () => {
      this.close()
      openStore(E_ITEM_TYPE.CLEAN)
    })
    this.btnOk.on('click', this, leave)
    this.btnOk.visible = hasGifts || !!getIsOther()
    if (this.btnOk.visible) {
      if (!hasGifts) this.btnOk.x = this.all.width / 2
      return
    }
    // Whoever still taps at what lay there before should see it, too.
    clock.once(1000, this, () => {
      this.closeText.visible = true
      this.on('click', this, leave)
    })
  }

  private celebrate() {
    for (const half of [this.leftImg, this.rightImg]) tween(half, { width: RIBBON }, 300)
    for (const path of SOUNDS) sound.play(path)
    clock.loop(BEAT, this, this.twinkle)
    clock.once(300, this, () => {
      this.level.visible = true
      tween(this.level, { scaleX: 1.3, scaleY: 1.3 }, 150)
      this.qlAni.play('spirit_happy_jump')
      this.qlAni.addStopEvent(this, () => {
        this.qlAni.y -= 50
        this.qlAni.play('spirit_stand_idle_fly', true)
      })
    })
  }

  /** Lights one star after the other; when the last has gone out, they begin anew elsewhere. */
  private twinkle() {
    const stars = this.boxAni.children as QoSkeleton[]
    const star = stars[this.star]
    const [x, y] = ROUNDS[this.round][this.star]
    star.pos(x, y)
    star.play('idle')
    this.star = (this.star + 1) % stars.length
    if (this.star) return
    this.round = 1 - this.round
    clock.clear(this, this.twinkle)
    star.addStopEvent(this, () => clock.loop(BEAT, this, this.twinkle))
  }

  private showGifts(gifts: readonly { name: string; iconFileUrl: string }[]) {
    this.box_list.visible = gifts.length > 0
    if (!gifts.length) return
    const { mList } = this
    const last = Math.max(0, gifts.length - mList.repeatX)
    let first = 0
    const showArrows = () => {
      this.btn_left.visible = first > 0
      this.btn_right.visible = first < last
    }
    const move = (step: number) => () => {
      first = Math.max(0, Math.min(first + step, last))
      mList.tweenTo(first, 600, showArrows)
    }
    this.btn_left.on('click', this, move(-1))
    this.btn_right.on('click', this, move(1))
    mList.scroll.on('rest', this, () => {
      first = Math.round(mList.scroll.value / mList.pitch)
      showArrows()
    })
    // One or two stand in the middle.
    mList.x += (Math.max(0, mList.repeatX - gifts.length) * mList.pitch) / 2
    mList.array = gifts.map(({ name, iconFileUrl }) => ({ itemName: name, itemImg: iconFileUrl }))
    showArrows()
  }
}
