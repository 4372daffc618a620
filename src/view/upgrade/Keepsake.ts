import { clock } from '../../clock/clock'
import type { E_SHARE } from '../../common/app'
import { E_MODULE_CHARS } from '../../common/host_abilities'
import { E_CALLNATIVE } from '../../common/host_messages'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { atMost } from '../../core/tools/at_most'
import { onShowTips, showLoadingFor } from '../../core/tools/overlays'
import { getBase64Png } from '../../core/tools/windows'
import type { Node } from '../../engine/node'
import { Image } from '../../engine/nodes/image'
import { terrok } from '../../terrok/terrok'

/** The loading animation goes after so many ms, whatever the host does. */
const LONGEST = 8000
/** So long the picture waits for those that are on it. */
const PATIENCE = 5000

/** A node as a picture for the host, which saves or shares it. It is drawn once. */
export class Keepsake {
  private base64 = ''
  private isBusy = false

  /** `sub` tells the host what the picture shows. */
  constructor(
    private readonly node: Node,
    private readonly about: { sub: string; isNew?: boolean },
  ) {}

  /** Tells whether the host has got it. */
  async give(mode: E_SHARE, button_name: string): Promise<boolean> {
    if (this.isBusy || !CPlayerInfo.instance().getUpdateCheckNew(E_MODULE_CHARS.SHARE_BASE64)) return false
    this.isBusy = true
    const drawing = this.base64 ? Promise.resolve() : this.draw()
    showLoadingFor(atMost(LONGEST, drawing), () => this.isBusy)
    await drawing
    // The page was closed meanwhile.
    if (!this.isBusy) return false
    this.end()
    const { base64, about } = this
    if (!base64) {
      onShowTips('图片没有画好，请再试一次')
      return false
    }
    const firstTime = about.isNew ? '是' : '否'
    const data = { base64, unlog: true, mode, sub: about.sub, firstTime, button_name }
    terrok.sendMessageSyn({ messageName: E_CALLNATIVE.SAVE_SHARE_BASE64, data })
    return true
  }

  /** Also when its page closes. */
  end() {
    if (!this.isBusy) return
    this.isBusy = false
    clock.clearAll(this)
  }

  private async draw() {
    await this.node.still(this.untilWhole())
    await getBase64Png(this.node, 0.9, (base64) => (this.base64 = base64))
  }

  /** Two frames, so that the loading animation is seen first, and as long as its pictures take. */
  private untilWhole(): Promise<void> {
    const begun = clock.time
    return new Promise((resolve) => {
      const look = () => {
        if (isComing(this.node) && clock.time - begun < PATIENCE) return
        clock.clear(this, look)
        resolve()
      }
      clock.loopTicks(2, this, look)
    })
  }
}

/** Whether a picture on it is still being loaded. One that can't be loaded has lost its path. */
const isComing = (node: Node): boolean =>
  node.visible && ((node instanceof Image && !!node.skin && !node.source) || node.children.some(isComing))
