/*
 * Fills the share card from a memento and sends it out as a picture of its box. setPageData picks
 * the layout state, fills in texts and pictures, starts the lookup of the QR code and hands the
 * box to a Keepsake, which the two share buttons then use. The lookup runs on its own, so the card
 * doesn't wait for it. Closing ends the Keepsake and clears the image group that the lookup loads
 * into.
 */
import { clock } from '../../clock/clock'
import { E_SHARE } from '../../common/app'
import { SHARE_UPGRADE_PNG } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { getIsAndroid, getIsIos } from '../../core/tools/device'
import { Imageutil } from '../../core/tools/Imageutil'
import { warn } from '../../core/tools/log'
import { omission } from '../../core/tools/texts'
import type { ShareMode } from '../../model/home/openers/COpenPage'
import { getStudentContent } from '../../model/mini_game/openers/lessons'
import type { Given } from '../../model/pages/all'
import type { Memento } from '../../model/upgrade/memento'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { upgrade_share as layout } from '../../ui/upgrade/upgrade_share'
import { fitText } from '../fit_text'
import { Keepsake } from './Keepsake'

const MODES: readonly string[] = ['allShare', 'noLetter', 'noPhoto', 'letter', 'noTrophy'] satisfies ShareMode[]

/** The card with a child's memories of a stage, which goes to family and friends. */
export class upgrade_share extends Page(layout) {
  /** What the card shows; its layout has a state for each. */
  private mMode: ShareMode = 'allShare'
  private keepsake: Keepsake | undefined

  override setPageData(_open: ParamRespOpenUI, { data, mode }: Given<'upgrade_share'>) {
    this.btn_close.on('click', this, () => this.close())
    // The close button is wired by now; the keepsake isn't made, which is why onPageClose allows
    // for its absence.
    if (!data) return void this.close()
    // A missing or unknown mode leaves allShare, and no state is played.
    if (mode && MODES.includes(mode)) {
      this.mMode = mode
      this[mode].play()
    }
    this.fill(data)
    this.showCode()
    this.keepsake = new Keepsake(this.mBox, { sub: this.mMode, isNew: data.isNew })
    this.btn_wx.on('click', this, () => this.share(E_SHARE.WX, data))
    this.btn_cricle.on('click', this, () => this.share(E_SHARE.WX_CRICLE, data))
  }

  override onPageClose() {
    this.keepsake?.end()
    // The group name must match the one showCode loads under.
    Imageutil.instance().clearUrlByGroup('upgrade_share')
  }

  private fill({ studyDay, prizeName, prizeUrl, photoUrl, photoTime, letterUrl }: Memento) {
    // Fires after this method has run through, so texts and line widths are set by then.
    clock.once(100, this, () => (this.box_main.visible = true))
    const player = CPlayerInfo.instance().getUserInfo()?.data
    const name = player?.name ?? ''
    this.img_head.skin = player?.avatar ?? ''
    this.lab_name.text = name
    this.lab_time.text = `青栗学习长达${studyDay ?? 0}天`
    this.lab_photoTime.text = `于 ${photoTime ?? ''} 记录`
    this.lab_trophy.text = `本学年获得“${prizeName ?? ''}”奖杯`
    this.img_photo.skin = photoUrl ?? ''
    this.img_trophy.skin = prizeUrl ?? ''
    if (letterUrl) {
      this.lab_letter.text = `给“${omission(name, 12)}”的一封信`
      this.img_letter.skin = letterUrl
    }
    fitText(this.lab_name, this.lab_name.width)
    for (const what of ['photo', 'trophy', 'letter', 'letter1'] as const) {
      const label = this[`lab_${what}`]
      fitText(label, 600)
      // Measured after fitText, which may change the label: a text 300 wide gets a line of 340.
      this[`line_${what}`].width = label.textWidth + 40
    }
  }

  /** The code leads to the app of this device's kind; the service may have a newer one. */
  private async showCode() {
    // The first name is part of the picture's path, so its spelling must match the file; the
    // second goes into the lookup title.
    const [file, title] = getIsIos() ? ['ios', 'ios'] : getIsAndroid() ? ['andriod', '安卓'] : ['pc', 'pc']
    this.img_qrcode.skin = `pages/upgrade/upgrade_qrcode_${file}.png`
    // A failed request becomes undefined and ends at the warning below, with the bundled code
    // still on the card.
    const answer = await this.still(getStudentContent(`学生端升阶礼包分享二维码（${title}）`)).catch(() => undefined)
    const url = (answer?.respData as { fileUrl?: string } | null | undefined)?.fileUrl
    if (!url) return warn('二维码获取失败')
    // The skin changes in the callback, so the bundled code stays up until then.
    Imageutil.instance().loadImgUrl('upgrade_share', url, () => (this.img_qrcode.skin = url))
  }

  private async share(target: E_SHARE, { isMainEntrance, isLetterEntrance }: Memento) {
    // The letter entrance wins when both flags are set. Without isMainEntrance the prefix is
    // added, as in 游乐园手写信分享按钮.
    const from = isLetterEntrance ? '手写信分享按钮' : isMainEntrance ? '详情页分享按钮' : '分享按钮'
    const isGiven = await this.keepsake?.give(target, isMainEntrance ? from : `游乐园${from}`)
    // Listeners hear of it just when give returns something truthy.
    if (isGiven) EventNotice.instance().Emit(SHARE_UPGRADE_PNG)
  }
}
