import { getStartupInfoSyn } from '../terrok/config/startup_info'

const isOneOf = (value: string | undefined, ...names: string[]) => names.includes(value ?? '')

/** Without a host, in a plain browser page. */
export const isH5 = () => getStartupInfoSyn().platform === 'H5'
/** In the PC shell, or without a host. */
export const isPc = () => isOneOf(getStartupInfoSyn().platform, 'win', 'H5', 'mac')
export const isIos = () => getStartupInfoSyn().platform === 'iOS'
export const isAndroid = () => getStartupInfoSyn().platform === 'Android'
export const isIPhone = () => isOneOf(getStartupInfoSyn().device_type, 'IphoneStudent', 'IphoneXAllStudent')
