/*
 * Shows one recommended picture over a placeholder plate and opens its content on a tap. The
 * constructor lays the plate down first and the picture over it; `setData` then gives the picture
 * its address and sets the tap handler. A tap goes through `clickImage`, which hands the content
 * to `open` and then reports it. `open` chooses the way out by the content's action type.
 */
import { E_ADVICE_RUN_TYPE } from '../../../common/home'
import { SENSOR } from '../../../core/analytics/sensor'
import { warn } from '../../../core/tools/log'
import { Node } from '../../../engine/node'
import type { AdviceContent, AdviceScreen } from '../../../model/home/advice_records'
import { HomeData } from '../../../model/home/HomeData'
import { HomeMethod } from '../../../model/home/HomeMethod'
import { openAddress } from '../../../model/open_address'
import { CZinnyImage } from '../../../runtime/CZinnyImage'
import { PressScale } from '../../../runtime/press_scale'
import { DefaultImage } from './DefaultImage'

const NO_NAME = '后台未配置'

/** One recommended item: a picture that grows a little under the finger, and leads somewhere. */
export class ItemImage extends Node {
  private readonly picture = new CZinnyImage()
  private readonly empty: DefaultImage

  constructor(width: number, height: number) {
    super()
    this.size(width, height)
    this.empty = this.addChild(new DefaultImage(width, height))
    // Anchored in the middle, the picture grows evenly to all sides when pressed; the position at
    // half the size makes up for the moved anchor.
    this.picture.anchorX = this.picture.anchorY = 0.5
    this.picture.pos(width / 2, height / 2)
    this.picture.size(width, height)
    this.addChild(this.picture)
    new PressScale(this.picture, HomeData.instance().isIpad ? 1.05 : 1.02)
  }

  /** Shows a content and takes taps for it. Without one it stays an empty plate. */
  setData(content: AdviceContent, screen: AdviceScreen) {
    const path = content.videoCoverUrl || content.fileUrl
    if (path) {
      // The plate stays until the picture has loaded, so a picture that never arrives leaves the
      // plate standing. The tap handler is set in either case.
      this.picture.once('loaded', this.empty, () => this.empty.destroy())
      this.picture.skin = path
    }
    this.on('click', this, () => this.clickImage(content, screen))
  }

  /**
   * The report follows every tap for which `open` returns, even when the content leads nowhere,
   * and it doesn't wait for the target to open.
   */
  private clickImage(content: AdviceContent, { pageName, pagePosition }: AdviceScreen) {
    open(content)
    SENSOR.HOME['资源位-推荐页-点击']({
      resource_page: pageName,
      screen_number: pagePosition,
      resource_name: content.contentName || NO_NAME,
      strategy_resource: content.strategyName || NO_NAME,
    })
  }
}

function open({ actionType, actionEvent, actionLink, horizontalShow, ...applet }: AdviceContent) {
  const home = HomeMethod.instance()
  switch (actionType) {
    case E_ADVICE_RUN_TYPE.H5:
      return home.openH5View(actionEvent)
    case E_ADVICE_RUN_TYPE.LINK:
      // A truthy `horizontalShow` gives `isPortrait` 0; a missing one counts as portrait.
      return openAddress(actionLink, { isPortrait: horizontalShow ? 0 : 1 })
    case E_ADVICE_RUN_TYPE.MINI_APP:
      return home.openApplet(applet.appletAppid, applet.appletPath, applet.appletType)
    case E_ADVICE_RUN_TYPE.NO_ACTION:
      return warn('h5/HomeAdvicePage 不跳转')
    default:
      warn('h5/HomeAdvicePage click 未配置跳转参数')
  }
}
