import { clock } from '../../clock/clock'
import { E_MODULE_CHARS } from '../../common/host_abilities'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { getIsOther } from '../../core/tools/device'
import { log } from '../../core/tools/log'
import { endLeftCloud, onHideCloud, onShowCloud } from '../../core/tools/overlays'
import { Skeleton } from '../../engine/skeleton/skeleton'
import { Template } from '../../engine/skeleton/template'
import { getLogger } from '../../terrok/log/logger'
import { layer_translate_bg as layout } from '../../ui/background_image/layer_translate_bg'
import { isSlow } from './device_picture'

/** The host has told by then what it can do. */
const SET_UP_DELAY = 100
/** So long a host takes to draw its clouds; nobody tells when it has. */
const HOST_CLOUDS = { usual: 1000, slow: 1300 }

/** Clips of the skeleton, spelt as in the file. */
const CLIPS = {
  wide: { cover: 'change_1920_1', uncover: 'chang_1920_2' },
  pad: { cover: 'change_2048_1', uncover: 'change_2048_2' },
}

/** The clouds that cover the screen while one page takes the place of another. Some hosts draw their own. */
export class layer_translate_bg extends Page(layout) {
  private mIsInit = false
  private mIsNativeCloud = false
  private mCloudTemplet: Template | undefined
  private mCloudAnima: Skeleton | undefined
  private readonly clips = getIsOther() ? CLIPS.wide : CLIPS.pad
  /** Those who wait for the covered screen. Each is called once, whatever becomes of the clouds. */
  private waiting: (() => void)[] = []

  constructor() {
    super()
    this.visible = false
    this.on('enter_anima', this, this.playEnter)
    this.on('exit_anima', this, this.playExit)
    clock.once(SET_UP_DELAY, this, () => this.initCloud())
  }

  /** Covers the screen; `covered` is called when it is, or at once where there are no clouds. */
  playEnter(covered?: () => void) {
    if (this.mIsNativeCloud) {
      onShowCloud()
      if (covered) clock.once(isSlow() ? HOST_CLOUDS.slow : HOST_CLOUDS.usual, this, () => covered())
      return
    }
    if (!this.mCloudAnima) {
      if (this.mIsInit) getLogger().warn('云层没有初始化完毕, 直接跳过动画回调')
      return covered?.()
    }
    if (covered) this.waiting.push(covered)
    this.visible = true
    this.mCloudAnima.play(this.clips.cover)
  }

  /** Opens the clouds again. */
  playExit() {
    if (this.mIsNativeCloud) return onHideCloud()
    if (!this.mCloudAnima) return getLogger().warn('云层没有初始化完毕, 直接跳过动画关闭')
    this.mCloudAnima.play(this.clips.uncover)
    this.tellCovered()
  }

  protected override releaseHeld() {
    this.mCloudTemplet?.destroy()
    super.releaseHeld()
    this.tellCovered()
  }

  private initCloud() {
    this.mIsInit = true
    this.mIsNativeCloud = CPlayerInfo.instance().getUpdateCheckNew(E_MODULE_CHARS.NATIVE_CLOUD, false)
    log(this.mIsNativeCloud ? '  初始化原生盖云  ' : '  初始化H5盖云  ')
    if (this.mIsNativeCloud) return endLeftCloud()
    this.mCloudTemplet = new Template()
    this.mCloudTemplet.on('loaded', this, this.build)
    this.mCloudTemplet.load(`pages/main_ui/spine${isSlow() ? '_small' : ''}/zcdh.sk`)
  }

  private build() {
    this.mCloudAnima = this.sprContainer.addChild(new Skeleton(this.mCloudTemplet!))
    this.mCloudAnima.on('stopped', this, this.stopped)
  }

  private stopped() {
    if (this.mCloudAnima!.clipName === this.clips.uncover) this.visible = false
    else this.tellCovered()
  }

  private tellCovered() {
    for (const covered of this.waiting.splice(0)) covered()
  }
}
