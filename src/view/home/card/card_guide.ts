import { clock } from '../../../clock/clock'
import { E_ONCE_TYPE, HomeConst } from '../../../common/home'
import { AUDIO_STATUS, E_HOME_CARD_TYPE, GUIDE_VOICE } from '../../../common/lessons/home_cards'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { ofDevice } from '../../../core/session/of_device'
import { quadOut } from '../../../engine/ease'
import { Panel } from '../../../engine/nodes/panel'
import { sound } from '../../../engine/sound/sound'
import { stage } from '../../../engine/stage'
import { chain } from '../../../engine/tween'
import { HomeData } from '../../../model/home/HomeData'
import { HomeModel } from '../../../model/home/HomeModel'
import type { HomeCard } from '../../../model/home/home_records'
import { card_guide as layout } from '../../../ui/home/card_guide'

const { GUID, GUID_PRE, GUID_AUDITION } = E_HOME_CARD_TYPE
const { KEY_ORDER_IP_GUIDE, KEY_PREPARE_IP_GUIDE, KEY_AUDITION_IP_GUIDE, EVENT_HOME_PANEL_MOVE_STOP } = HomeConst
const { NEVER, START, COMPLETE } = AUDIO_STATUS

/** What the mascot says on each kind of card, and the key under which the device remembers that it did. */
const SPEECHES: { [kind: number]: [voice: string, key: string] } = {
  [GUID]: [GUIDE_VOICE.ORDER_AUDITION, KEY_ORDER_IP_GUIDE],
  [GUID_PRE]: [GUIDE_VOICE.GET_SUCCESS, KEY_PREPARE_IP_GUIDE],
  [GUID_AUDITION]: [GUIDE_VOICE.GUIDE_AUDITION, KEY_AUDITION_IP_GUIDE],
}

/** It rises by so many px, and sinks again, in so many ms each. */
const [RISE, BOB] = [15, 1800]
/** Above and below the bubble's words, together. */
const MARGIN = 56
/** The service hears of the speech a little later: first the voice. */
const TELL = 500

/** The mascot beside a free lesson. It speaks once, when the child has it in view. */
export class card_guide extends Page(layout) {
  private kind = 0
  private audio = NEVER
  /** A finger was on the strip since the last look. */
  private isPanelMove = false

  initData({ cardType, cardData }: HomeCard<{ msg?: string }>) {
    SENSOR.HOME['IP引导（跟随试听课卡片）-曝光']({})
    this.kind = cardType
    this.desc.text = cardData?.msg ?? ''
    this.fitBubble()
    const offer = HomeData.instance().enterConfig?.receive_audition_class
    if (offer && !offer.value) this.img_dialog.visible = false
    const { y } = this.img_sprite
    const ease = { ease: quadOut }
    chain(
      this.img_sprite,
      [
        [{ y: y - RISE }, BOB, ease],
        [{ y }, BOB, ease],
      ],
      true,
    )
    EventNotice.instance().AddNotice(EVENT_HOME_PANEL_MOVE_STOP, this, this.look)
    const strip = this.parent
    if (!(strip instanceof Panel)) return
    strip.on('grab', this, () => (this.isPanelMove = true))
    strip.on('release', this, this.lookIfTouched)
    strip.scroll.on('rest', this, this.lookIfTouched)
  }

  /** What takes more than two lines makes the bubble grow upwards. */
  private fitBubble() {
    const { img_dialog: bubble, desc } = this
    const missing = desc.textHeight + MARGIN - bubble.height
    if (missing <= 0) return
    bubble.height += missing
    bubble.y -= missing
  }

  private lookIfTouched() {
    if (this.isPanelMove) this.look()
  }

  /** Speaks when it comes into view, and is silent for good once it has left. */
  private look() {
    const isSeen = this.isInView()
    if (this.audio === NEVER && isSeen) {
      this.isPanelMove = false
      this.audio = START
      this.speak()
    } else if (this.audio === START && !isSeen) {
      this.audio = COMPLETE
      sound.stopAll()
    }
  }

  /** Only near the strip's beginning, where the child looks first. */
  private isInView(): boolean {
    const { x } = this.toStage(this.width / 2, this.height / 2)
    return x > 0 && x < stage.height - this.height
  }

  private async speak() {
    const [voice, key] = SPEECHES[this.kind]
    if (await this.still(ofDevice.disk.read(key))) return
    sound.playMusic(voice, { times: 1, page: this })
    ofDevice.disk.write(key, 1)
    const model = HomeModel.instance()
    clock.once(TELL, model, () => model.reqShowOnlyOnce(this.kind, E_ONCE_TYPE.ONCE).catch(() => {}))
  }
}
