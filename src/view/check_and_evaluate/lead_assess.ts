/*
 * Shows the rules of self-evaluation on a board that drops in, and plays a spoken guide on
 * request. The built-in rules stand there at once, and each unfolding asks the service for its own
 * text and the address of the voice. One playback is kept for the page: the two sound buttons
 * share a handler that starts, pauses or resumes it, and their visibility mirrors its state.
 * Closing the page stops it.
 */
import { legible, scaleIn } from '../../core/layout/legible'
import { Page } from '../../core/layout/page'
import { getIsOther } from '../../core/tools/device'
import { cubicInOut } from '../../engine/ease'
import type { Playback } from '../../engine/sound/playback'
import { sound } from '../../engine/sound/sound'
import { stage } from '../../engine/stage'
import { chain } from '../../engine/tween'
import { CENTER } from '../../model/check_and_evaluate/evaluations'
import { KeptFirst } from '../../model/kept_first'
import { lead_assess as layout } from '../../ui/check_and_evaluate/lead_assess'
import { fitLines } from '../fit_text'

const CLICK = 'pages/audio/btn_click.wav'
/** What is told until the service tells something else. */
const RULES = [
  '1.在自评中，点击喇叭会播放题目语音。',
  ' 2.数学思维能力自评和阶段总结只有一次完整自评机会；专题探索和数独能力自评，可反复自评。',
  '3.家长可以帮助孩子理解题意，请让孩子独立思考进行答题。',
  '4.请在安静的环境下完成自评。',
].join('\n')

/** Between a rule and its picture. */
const GAP = 20

/** How the self-evaluations work. A voice tells it to children who don't read yet. */
export class lead_assess extends Page(layout) {
  private readonly loads = new KeptFirst(this)
  private leadSoundUrl = ''
  private voice: Playback | undefined

  override setPageData() {
    const isWide = !!getIsOther()
    const size = isWide ? legible(26, scaleIn(this.htmMy1)) : 40
    const run = (text: string, colour: string) => `<span style="color:${colour}">${text}</span>`
    this.htmMy1.innerHTML = `<div style="font-size:${size}px">${run('亲爱的宝贝，请你', '#333333')}&nbsp;${run('点一点按钮', '#FF8B35')}&nbsp;${run('播放自评引导吧！', '#333333')}</div>`
    for (const button of [this._btnPlaySound, this._btnTimeOutPlay]) button.on('click', this, this.playSoundLead)
    this._btnCloseCpmLead.on('click', this, () => this.close())
    // The resting place has to be read before the board is moved above the stage. From a rest of 0
    // the board falls to 100 in 400 ms and settles back to 0 in 250 ms.
    const rest = this._boxCpmLead.centerY!
    this._boxCpmLead.centerY = -stage.height
    chain(this._boxCpmLead, [
      [{ centerY: rest + 100 }, 400, { ease: cubicInOut }],
      [{ centerY: rest }, 250, { ease: cubicInOut }],
    ])
    this.tell(RULES)
    this.onPageUnfold()
  }

  override onPageUnfold() {
    this.loads.load<{ content?: string; voiceGuideUrl?: string } | null>([`${CENTER}/getPublicGuide`], (guide) => {
      // An empty text counts as none, so the built-in rules stay. Without an address the buttons
      // only click.
      this.tell(guide?.content || RULES)
      this.leadSoundUrl = guide?.voiceGuideUrl ?? ''
    })
  }

  override onPageClose() {
    // Its address may have changed since it began.
    if (this.voice) sound.stop(this.voice.path)
  }

  private tell(rules: string) {
    const { img_signs: signs, _aaaccc: label } = this
    signs.visible = rules === RULES
    // The right edge is held fixed, so repeated calls don't make the label drift. With a label
    // from 200 to 800 and a picture 100 wide at 0, the text starts at 120 and is 680 wide; without
    // the picture it starts at 0 and is 800 wide.
    const right = label.x + label.width
    label.x = signs.x + (signs.visible ? signs.width + GAP : 0)
    label.width = right - label.x
    label.text = rules
    fitLines(label)
  }

  private playSoundLead() {
    sound.play(CLICK)
    if (!this.leadSoundUrl) return
    const voice = this.voice
    // A playback that has been destroyed can't be resumed, so a new one begins from the current
    // address.
    if (!voice || voice.destroyed)
      this.voice = sound.playMusic(this.leadSoundUrl, { times: 1, done: () => this.show(false) })
    else if (voice.stopped) voice.resume()
    else voice.pause()
    this.show(!this.voice!.stopped)
  }

  private show(isPlaying: boolean) {
    // The end of the voice may be reported after the page has gone, when its buttons must not be
    // touched.
    if (this.destroyed) return
    this._btnPlaySound.visible = !isPlaying
    this._btnTimeOutPlay.visible = isPlaying
  }
}
