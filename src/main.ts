import { clock } from './clock/clock'
import { E_ENVIRONMENT_TYPE, servers } from './common/servers'
import { setVariant } from './core/layout/page'
import { AreaConfig } from './core/session/AreaConfig'
import { CPlayerInfo } from './core/session/CPlayerInfo'
import { getUIType } from './core/tools/device'
import { log } from './core/tools/log'
import { loader } from './engine/loader/loader'
import { VARIANTS } from './start/build_page'
import { CEngineAdapter } from './start/engine_adapter'
import { loadFonts, nameFonts } from './start/fonts'
import { GameMain } from './start/GameMain'
import { openStage } from './start/open_stage'
import { predefinedPages } from './start/predefined_pages'
import { fillRegistry } from './start/registry'
import { reportRestore, reportStart } from './start/reports'
import { requestKeys } from './start/request_keys'
import { connectSession } from './start/session'
import { readSettings } from './start/settings'
import { E_ENGINE_VERSION_MAJOR, marvoly } from './terrok/config/marvoly'
import { terrok } from './terrok/terrok'
import { Velth } from './velth/velth'

/** Takes the client from nothing to its first page. */
async function main() {
  clock.start()
  const began = clock.now()
  if (import.meta.env.MODE !== 'production') {
    const { openInspection } = await import('./start/inspect')
    openInspection({ terrok })
  }
  readSettings()
  connectSession()
  fillRegistry()
  nameFonts()
  await openStage()
  const stageTime = clock.now() - began

  Object.assign(terrok.requestMap, requestKeys)
  terrok.setDomainSyn({ url: servers.main })
  const player = CPlayerInfo.instance()
  player.setRurireDomain(E_ENVIRONMENT_TYPE.UAT)
  marvoly.LOG_INFO = true
  const bridgeBegan = clock.now()
  await Velth.init({ sdk_version: marvoly.SDK_VERSION, proj_version: player.getH5Version() })
  await onVelthInited(stageTime, bridgeBegan)
}

/** The host has answered: the framework starts, and either has the pages of last time or opens the first one. */
async function onVelthInited(stageTime: number, bridgeBegan: number) {
  const player = CPlayerInfo.instance()
  player.getModuleAbility()
  // Before the framework starts, because pages that it opens again ask for their region.
  AreaConfig.instance().nativeInitInfo = Velth.nativeInfo!
  const resolution = getUIType()
  setVariant(VARIANTS[resolution])
  const { recover } = await terrok.init({
    engine: new CEngineAdapter(),
    resolution,
    isCheckTextureLeak: false,
    engineMajorVersion: E_ENGINE_VERSION_MAJOR.V2,
  })
  for (const page of predefinedPages()) terrok.addPreDefineUI(page)
  log(`引擎初始化时间为:${stageTime / 1000}秒`)
  loadFonts(
    (path) => loader.url(path),
    (path, loaded) => log(`字体${path}加载${loaded ? '成功' : '失败'}`),
  )
  const spent = () => clock.now() - bridgeBegan
  const game = new GameMain()
  if (recover) {
    log(` >>>>>>>>> terrok库还原所有状态时间为:${spent() / 1000}秒 <<<<<<<<<`)
    game.restoreLogins()
    reportRestore(stageTime + spent())
  } else {
    terrok.activeProtoCache(ONE_YEAR)
    game.openUI()
    log(` >>>>>>>>> terrok库初始化时间为:${spent() / 1000}秒 <<<<<<<<<`)
    reportStart(stageTime + spent())
  }
}

/** So long answers are kept, so that pages have something to show at once. */
const ONE_YEAR = 365 * 86_400_000

main().catch(console.error)
