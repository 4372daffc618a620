import type { NativeInfo } from '../../velth/envelope'
import { Velth } from '../../velth/velth'

/** How much the device can draw. */
export enum E_PERFORMANCE {
  E_LOW = 0,
  E_MEDIUM = 1,
  E_HIGH = 2,
}

/** What the host told about itself and the device at the start. */
export interface StartupInfo
  extends Pick<
    NativeInfo,
    'version' | 'platform' | 'release' | 'device' | 'device_type' | 'channel' | 'uuid' | 'authorization'
  > {
  width: number
  height: number
  /** 2 when the host told none. */
  performance: number
}

/** The host's start-up record; filled once the bridge has started. */
export function getStartupInfoSyn(): StartupInfo {
  const info = Velth.nativeInfo ?? ({} as NativeInfo)
  return {
    version: info.version,
    platform: info.platform,
    release: info.release,
    width: info.appWidth,
    height: info.appHeight,
    device: info.device,
    device_type: info.device_type,
    channel: info.channel,
    performance: info.performance ?? E_PERFORMANCE.E_HIGH,
    uuid: info.uuid,
    authorization: info.authorization,
  }
}

/** A device that doesn't tell, or tells something unknown, counts as fast. */
export function getDevicePerformanceSyn(): E_PERFORMANCE {
  const { performance } = getStartupInfoSyn()
  return performance === E_PERFORMANCE.E_LOW || performance === E_PERFORMANCE.E_MEDIUM
    ? performance
    : E_PERFORMANCE.E_HIGH
}
