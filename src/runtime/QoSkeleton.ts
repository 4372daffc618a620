import type { Owner } from '../clock/timers'
import { Skeleton } from '../engine/skeleton/skeleton'
import { Template } from '../engine/skeleton/template'
import { CZinnyBox } from './CZinnyBox'

/** Reloads after failures; then it is given up. */
const RELOADS = 3

interface StopEvent {
  caller: Owner
  fun: (...args: never[]) => void
  args: unknown[]
}

/**
 * A box with a figure in it, which it loads by itself. It can be told what to play in the same breath as what to load:
 * what is asked for before the file has come waits for it.
 */
export class QoSkeleton extends CZinnyBox {
  /** Without a size or touch areas, it is tapped where the figure is drawn. */
  override readonly drawnShape = true
  /** Whether the clip runs over and over. */
  bLoop = false
  /** Whether the figure wears `skinName` at each play. */
  bChangeSkin = false
  /** Where in the box the figure stands; in its middle unless given. Read when the file has come. */
  skeX: number | undefined
  skeY: number | undefined
  /** Worn when the file has no skin of the chosen name. */
  defaultSkinName: string | undefined
  private mUrl = ''
  private mCurAniName: string | number = ''
  private mSkinName: string | undefined
  private mTemplet = new Template()
  private mSke: Skeleton | undefined
  private mCurErrorCount = 0
  /** A play that waits for the file. */
  private mBplay = false
  /** The listener that waits for the file. */
  private waiting: StopEvent | undefined

  /** Path of the skeleton file. Another one brings another figure, which goes on with the same clip. */
  get url(): string {
    return this.mUrl
  }
  set url(path: string) {
    if (this.destroyed) return
    if (this.mUrl) this.release()
    this.mUrl = path
    this.mCurErrorCount = 0
    if (!path) return
    this.mTemplet.on('loaded', this, this.build)
    this.mTemplet.on('failed', this, this.retry)
    this.mTemplet.load(path)
  }

  /** The clip that shows, by name or index. Set without `bLoop`, it stands still in its first pose until `play`. */
  get curAniName(): string | number {
    return this.mCurAniName
  }
  set curAniName(clip: string | number) {
    this.mCurAniName = clip
    if (!this.mSke || clip === '') return
    if (this.bLoop) this.mSke.play(clip, true)
    else this.mSke.show(clip)
  }

  /** The skin that was chosen, or the default one if the file doesn't have it. */
  get skinName(): string | undefined {
    const { loaded } = this.mTemplet
    return loaded && this.mTemplet.skinIndex(this.mSkinName ?? '') < 0 ? this.defaultSkinName : this.mSkinName
  }
  set skinName(name: string | undefined) {
    this.mSkinName = name
  }

  /** Plays a clip, or the part of it between two times in ms. `force` false lets it run on if it is running. */
  play(clip: string | number, loop = false, force = true, start = 0, end = 0) {
    this.mCurAniName = clip
    this.bLoop = loop
    this.mBplay = !this.mSke
    this.wear()
    this.mSke?.play(clip, loop, force, start, end)
  }

  /** Holds the pose. */
  stop() {
    this.mSke?.stop()
  }

  /** Shows nothing any more: figure and file are released, and what still waited for them is forgotten. */
  clear() {
    if (this.destroyed) return
    this.release()
    this.mUrl = ''
    this.mBplay = false
    this.waiting = undefined
  }

  /** Shows another skin at once; the next play may bring back `skinName`. */
  changeSkin(name: string) {
    if (this.mSke) this.mSke.skin = name
  }

  /** Calls `fun` on `caller` once, at the next stop. Before the file has come, only the latest call counts. */
  addStopEvent(caller: Owner, fun: StopEvent['fun'], args: unknown[] = []) {
    this.waiting = { caller, fun, args }
    if (this.mSke) this.listen()
  }

  clearStopEvent(caller: Owner, fun: StopEvent['fun']) {
    this.mSke?.off('stopped', caller, fun as () => void)
    if (this.waiting?.caller === caller && this.waiting.fun === fun) this.waiting = undefined
  }

  /** The figure itself; none until the file has come. */
  getSke(): Skeleton | undefined {
    return this.mSke
  }

  protected override releaseHeld() {
    this.mTemplet.destroy()
  }

  private release() {
    this.mTemplet.destroy()
    this.mSke?.destroy()
    this.mSke = undefined
    this.mTemplet = new Template()
  }

  private retry() {
    if (++this.mCurErrorCount <= RELOADS) this.mTemplet.load(this.mUrl)
    // An empty figure ends its clips at once, so that nobody waits for them in vain.
    else this.build()
  }

  /** The file has come: what was asked for meanwhile happens in this order. */
  private build() {
    const figure = new Skeleton(this.mTemplet)
    this.mSke = figure
    this.wear()
    figure.pos(this.skeX ?? (this.fixedWidth ?? 0) / 2, this.skeY ?? (this.fixedHeight ?? 0) / 2)
    this.addChild(figure)
    this.curAniName = this.mCurAniName
    if (this.mBplay) figure.play(this.mCurAniName, this.bLoop)
    this.mBplay = false
    this.listen()
  }

  private wear() {
    if (this.bChangeSkin && this.skinName) this.changeSkin(this.skinName)
  }

  private listen() {
    if (!this.waiting) return
    const { caller, fun, args } = this.waiting
    this.waiting = undefined
    this.mSke?.once('stopped', caller, fun as () => void, args)
  }
}
