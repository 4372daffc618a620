import type { NativeInfo } from '../../src/velth/envelope'

export type DeviceKind = 'phone' | 'small' | 'tablet' | 'pad' | 'pc'

/** The devices that the shell plays: the size of their window, and what they say about themselves. */
export const devices = {
  phone: { label: 'Phone', width: 844, height: 390, types: { Android: 'AphoneStudent', iOS: 'IphoneStudent' } },
  small: { label: 'Small', width: 640, height: 360, types: { Android: 'AphoneStudent', iOS: 'IphoneStudent' } },
  // The usual cheap one: it says that it is a tablet, and has a phone's layouts.
  tablet: { label: 'Tablet', width: 1280, height: 800, types: { Android: 'ApadStudent' } },
  pad: { label: 'Pad', width: 1024, height: 768, types: { Android: 'ApadStudent', iOS: 'IpadStudent' } },
  pc: { label: 'PC', width: 1280, height: 720, types: { win: 'PcStudent', mac: 'PcStudent' } },
} satisfies Record<DeviceKind, { label: string; width: number; height: number; types: Record<string, string> }>

/** What can be set in the side panel. It outlives a reload. */
export interface Settings {
  device: DeviceKind
  platform: string
  version: string
  xregion: number
  environmentType: number
  performance: number
}

const KEY = 'sandbox_settings'

const first: Settings = {
  device: 'pad',
  platform: '',
  version: '9.9.9',
  xregion: 1,
  environmentType: 0,
  performance: 2,
}

export function readSettings(): Settings {
  const settings: Settings = { ...first, ...JSON.parse(localStorage.getItem(KEY) ?? '{}') }
  const [platform] = Object.keys(devices[settings.device].types)
  return { ...settings, platform: settings.platform || platform }
}

export const saveSettings = (settings: Settings) => localStorage.setItem(KEY, JSON.stringify(settings))

/** The start-up record of a device with these settings, as the host sends it. */
export function startupRecord({ device, platform, ...rest }: Settings): NativeInfo {
  const { width, height, types, label } = devices[device]
  return {
    ...rest,
    platform,
    release: 'dev',
    appWidth: width,
    appHeight: height,
    device: `Sandbox ${label}`,
    device_type: (types as Record<string, string>)[platform],
    uuid: 'sandbox-device',
  }
}
