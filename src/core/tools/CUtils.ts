import { settings } from '../../common/settings'
import * as dates from './dates'
import * as device from './device'
import * as log from './log'
import { getNowTime } from './now'
import * as overlays from './overlays'
import * as pages from './pages'
import * as random from './random'
import * as texts from './texts'
import { isNewVersion } from './versions'
import * as windows from './windows'

/**
 * The client's toolbox, for pages and models. Each kind of tool has a file of its own beside this one, which says what
 * its tools do. What the session itself needs it takes from there, as this class builds on the session.
 */
export class CUtils {
  // The log
  static readonly log = log.log
  static readonly warn = log.warn
  static readonly error = log.error
  static readonly debug = log.debug

  // What lies over every page: short texts, the host's loading animation, its cloud
  static readonly onShowTips = overlays.onShowTips
  static readonly onShowLoading = overlays.onShowLoading
  static readonly onHideLoading = overlays.onHideLoading
  static readonly onShowCloud = overlays.onShowCloud
  static readonly onHideCloud = overlays.onHideCloud
  static readonly openUpdateTips = overlays.openUpdateTips

  // The device and its layout
  static readonly phoneType = device.phoneType
  static readonly updateIsOther = device.updateIsOther
  static readonly getIsOther = device.getIsOther
  static readonly getUIType = device.getUIType
  static readonly getIsSmall = device.getIsSmall
  static readonly getIsPc = device.getIsPc
  static readonly getIsIos = device.getIsIos
  static readonly getIsAndroid = device.getIsAndroid
  static readonly getIsPhone = device.getIsPhone
  static readonly getIsPhoneX = device.getIsPhoneX
  static readonly getIsIPhone = device.getIsIPhone
  static readonly getNewSpinePath = device.getNewSpinePath

  // Pages
  static readonly getIsOpenSpriteHome = pages.getIsOpenSpriteHome
  static readonly getMainPageByTime = pages.getMainPageByTime
  static readonly getMainAtlasByTime = pages.getMainAtlasByTime
  static readonly getUIByName = windows.getUIByName

  // Nodes
  static readonly EASETYPE = windows.EASETYPE
  static readonly ETWEENSPEED = windows.ETWEENSPEED
  static readonly tweenWnd = windows.tweenWnd
  static readonly getGlobalPoint = windows.getGlobalPoint
  static readonly getBase64Png = windows.getBase64Png

  // Texts, and what may be typed at a login
  static readonly getBLen = texts.getBLen
  static readonly cutStr = texts.cutStr
  static readonly omission = texts.omission
  static readonly getStrByAnyCut = texts.getStrByAnyCut
  static readonly analysisHtmlToText = texts.analysisHtmlToText
  static readonly urlIsImage = texts.urlIsImage
  static readonly getImageResizerUrl = texts.getImageResizerUrl
  static readonly updataPhoneNumber = texts.updataPhoneNumber
  static readonly updataPassword = texts.updataPassword
  static readonly updataSMSCode = texts.updataSMSCode

  // Time, versions, chance
  static readonly getNowTime = getNowTime
  static readonly formatDate = dates.formatDate
  static readonly getFormtTimeStr = dates.getFormtTimeStr
  static readonly isToday = dates.isToday
  static readonly isNewVersion = isNewVersion
  static readonly getRandom = random.getRandom
  static readonly getRandomNoRepetition = random.getRandomNoRepetition

  // The same as values, for those who read them often

  /** The loading animation, or the cloud, was asked for and not yet dismissed. */
  static get mLoadingStatus(): boolean {
    return overlays.isLoading()
  }
  static get mCloudStatus(): boolean {
    return overlays.isClouded()
  }

  /** The stage has the wide layout, or the pad's. */
  static get mIsNoIpad(): boolean | undefined {
    return device.getIsOther()
  }
  static get mIsIpad(): boolean | undefined {
    const wide = device.getIsOther()
    return wide === undefined ? undefined : !wide
  }

  static get mIsPC(): boolean {
    return device.getIsPc()
  }
  static get mIsAndroid(): boolean {
    return device.getIsAndroid()
  }

  /** A build that a store reviews for pads. */
  static get yISAuditForIpad(): boolean {
    return settings.padReview
  }
}
