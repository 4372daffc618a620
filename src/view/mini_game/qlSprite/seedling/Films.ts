import { clock } from '../../../../clock/clock'
import type { NodesOf } from '../../../../core/layout/layout'
import { CPlayerInfo } from '../../../../core/session/CPlayerInfo'
import { log } from '../../../../core/tools/log'
import type { Node } from '../../../../engine/node'
import type { Image } from '../../../../engine/nodes/image'
import type { Pointing } from '../../../../engine/pointer/pointing'
import { stopTweens, tween } from '../../../../engine/tween'
import type { FilmNotes } from '../../../../model/pages/mini_game/qlSprite'
import { playVideo } from '../../../../model/play_video'
import { inPublic } from '../../../../ui/mini_game/qlSprite/map_nodes'
import type { qlOne } from '../../../../ui/mini_game/qlSprite/qlOne'

/** The child taps the seedling between two films. */
const TOUCH = 'touch'
/** A new seedling arrives; it wakes as a pet; how it is looked after. */
export const FILMS = {
  arrival: ['xuanchuan01.mp4', 'daojishiED.mp4', 'chuansuo.mp4', TOUCH, 'shengji012020429.mp4'],
  waking: ['kcdh.mp4'],
  help: ['yindao01.mp4'],
}
/** Ms after which the page takes taps again, should the host show nothing. */
const DEAF = 1000

/** Ms after which a film covers the page: whoever can tap there has seen it, although the host never said so. */
const COVERED = 3000

/** Films in a row, which the host plays. One that can't be shown counts as seen. */
export class Films {
  private notes: FilmNotes = {}
  private canSkip = false
  private shown = Number.NEGATIVE_INFINITY
  /** A film of the host is on, as far as anybody knows. */
  private isShowing = false
  private done: (() => void) | undefined
  /** When the host said last that one is over. */
  private ended = Number.NEGATIVE_INFINITY

  constructor(
    private readonly page: Node & NodesOf<typeof qlOne>,
    /** The seedling shows itself, to be touched. */
    private readonly pose: () => void,
  ) {
    page.on('click', this, this.tapped)
  }

  /** A host may end the client under each film: the page that comes back goes on with the next one. */
  noteIn(notes: FilmNotes) {
    this.notes = notes
  }

  /** Whether the client was ended in the middle of them. */
  isOn = (name: keyof typeof FILMS) => this.notes[2]?.name === name

  get arePlaying(): boolean {
    return !!this.done
  }

  play(name: keyof typeof FILMS, done: () => void) {
    this.canSkip = name === 'help'
    if (this.canSkip || !this.isOn(name)) this.notes[2] = { name, steps: [...FILMS[name]] }
    this.done = done
    this.next()
  }

  /** The host has closed a film. If it says so twice, the next one isn't over by that. */
  readonly closed = () => {
    if (clock.time - this.ended < DEAF) return
    this.ended = clock.time
    this.next()
  }

  private next() {
    if (!this.done || this.page.destroyed) return
    const step = this.notes[2]?.steps.shift()
    this.isShowing = false
    this.listen(false)
    if (!step) {
      const { done } = this
      this.done = undefined
      this.notes[2] = null
      this.listen(true)
      done()
    } else if (step === TOUCH) this.touch()
    else this.show(step)
  }

  private async show(file: string) {
    // The framework takes a page that opens twice within a second for a slip of the finger.
    const early = DEAF + 100 - (clock.time - this.shown)
    if (early > 0) return clock.once(early, this.page, () => this.show(file))
    const videoUrl = CPlayerInfo.instance().getLocalRes(file)
    log(`------playVideo-------------------${videoUrl}`)
    clock.once(DEAF, this.page, this.listenAgain)
    const stands = await playVideo({
      videoUrl,
      videoFullScreen: 1,
      needCloseButton: 0,
      needSkipButton: this.canSkip ? 1 : 0,
      needControlBar: 1,
      playType: 0,
      autoPlay: 1,
      startSecond: 0,
      autoCloseOfFinished: 1,
    })
    this.shown = clock.time
    this.isShowing = stands
    if (!stands) this.next()
  }

  private tapped({ target }: Pointing) {
    if (this.isShowing && clock.time - this.shown > COVERED && target !== this.page.btnBreak) this.next()
  }

  /** A finger shows what to do. */
  private touch() {
    const { szTip } = this.page
    this.pose()
    szTip.visible = true
    this.press()
    szTip.once('click', this.page, () => {
      stopTweens(szTip)
      szTip.visible = false
      this.next()
    })
  }

  private readonly press = () => {
    this.scale('jsqje_pic_shouzhi2', 0.45, () => this.scale('jsqje_pic_shouzhi', 0.5, this.press))
  }

  private scale(skin: string, scale: number, done: () => void) {
    const { szTip } = this.page
    szTip.skin = inPublic(skin)
    tween<Image>(szTip, { scaleX: scale, scaleY: scale }, 300, { done })
  }

  private readonly listenAgain = () => this.listen(true)

  private listen(isOn: boolean) {
    const { boxWnd, map } = this.page
    clock.clear(this.page, this.listenAgain)
    boxWnd.mouseEnabled = map.mouseEnabled = isOn
  }
}
