import { clock } from '../../clock/clock'
import * as device from './device'
import * as log from './log'
import * as overlays from './overlays'
import { isNewVersion } from './versions'

/** The client's toolbox, as pages and models know it. Each kind of tool has a file of its own beside this one. */
export class CUtils {
  // Log

  static readonly log = log.log
  static readonly warn = log.warn
  static readonly error = log.error
  static readonly debug = log.debug

  // What lies over every page

  static readonly onShowTips = overlays.onShowTips
  static readonly onShowLoading = overlays.onShowLoading
  static readonly onHideLoading = overlays.onHideLoading
  static readonly onShowCloud = overlays.onShowCloud
  static readonly onHideCloud = overlays.onHideCloud
  static readonly openUpdateTips = overlays.openUpdateTips

  // The device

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

  // Time

  static getNowTime(): Date {
    return new Date(clock.now())
  }

  static readonly isNewVersion = isNewVersion
}
