import { toBoolean } from '../../common/convert'
import type { ServerReply } from '../../terrok/request/envelope'

/** A package that the host can download. The host wants the whole record. */
export interface ResPackage {
  name: string
  version: string
}

/** What the service switches on and off, by key. */
export type ModuleConfig = Record<string, { value?: unknown } | null | undefined>

/** The service's answer about the app; empty fields of its data are `null`. */
export type AppConfig = ServerReply<{
  module_config?: ModuleConfig | null
  res_list?: ResPackage[] | null
  /** Where videos are. */
  cdn_host?: string | null
}>

/** Whether a switch is on; `absent` when the service doesn't know it. */
export function isOn(config: ModuleConfig | null | undefined, key: string, absent: boolean): boolean {
  const found = config?.[key]
  return found ? toBoolean(found.value) : absent
}
