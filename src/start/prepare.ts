/*
 * Sets up settings, session, registry, font names, file addresses and request keys in one
 * synchronous pass, so all of it is in place when `prepare` returns.
 */
import { E_ENVIRONMENT_TYPE, servers } from '../common/servers'
import { settings } from '../common/settings'
import { CPlayerInfo } from '../core/session/CPlayerInfo'
import { loader } from '../engine/loader/loader'
import { marvoly } from '../terrok/config/marvoly'
import { terrok } from '../terrok/terrok'
import { nameFonts } from './fonts'
import { fillRegistry } from './registry'
import { requestKeys } from './request_keys'
import { connectSession } from './session'
import { readSettings } from './settings'

/** Puts in place what everything else counts on, before the host is greeted. */
export function prepare() {
  // Comes first: it may replace entries of `servers`, and `servers.main` is read further down,
  // when the domain is set.
  readSettings()
  connectSession()
  fillRegistry()
  nameFonts()
  loader.address = (path) => settings.files[path] ?? path
  Object.assign(terrok.requestMap, requestKeys)
  terrok.setDomainSyn({ url: servers.main })
  CPlayerInfo.instance().setRurireDomain(E_ENVIRONMENT_TYPE.UAT)
  marvoly.LOG_INFO = true
}
