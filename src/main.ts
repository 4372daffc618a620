import './start/older_browsers'
import { clock } from './clock/clock'
import { setVariant } from './core/layout/page'
import { loadPage } from './core/layout/registry'
import { AreaConfig } from './core/session/AreaConfig'
import { CPlayerInfo } from './core/session/CPlayerInfo'
import { getUIType } from './core/tools/device'
import { log } from './core/tools/log'
import { endLeftLoading } from './core/tools/overlays'
import { loader } from './engine/loader/loader'
import { VARIANTS } from './start/build_page'
import { CEngineAdapter } from './start/engine_adapter'
import { loadFonts } from './start/fonts'
import { GameMain } from './start/GameMain'
import { openStage } from './start/open_stage'
import { predefinedPages } from './start/predefined_pages'
import { prepare } from './start/prepare'
import { reportRestore, reportStart } from './start/reports'
import { E_ENGINE_VERSION_MAJOR, marvoly } from './terrok/config/marvoly'
import { message } from './terrok/message/names'
import { terrok } from './terrok/terrok'
import { Velth } from './velth/velth'

/** So long answers are kept, so that pages have something to show at once. */
const ONE_YEAR = 365 * 86_400_000
/** The arrow that leads back. */
const WAY_BACK = 'pages/main_ui/assets/img_icon_3.png'
/** Plates and icons of the short words to the child. */
const WORDS = ['bg_18', 'bg_19', 'icon_10', 'icon_11'].map((name) => `pages/main_ui/assets/img_${name}.png`)
/** Ms after which the first page stands, and nothing else is kept waiting. */
const CALM = 5000

/** Takes the client from nothing to its first page. */
async function main() {
  clock.start()
  const began = clock.now()
  if (import.meta.env.MODE !== 'production') {
    const { openInspection } = await import('./start/inspect')
    openInspection({ terrok })
  }
  prepare()
  await openStage().catch(async (error) => {
    // The host still shows that the client loads, over what it says there.
    await startBridge()
    Velth.callNative(message.H52NT_PAGE_PREPARED)
    throw error
  })
  const stageStands = clock.now()
  log(`引擎初始化时间为:${(stageStands - began) / 1000}秒`)

  await startBridge()
  const game = new GameMain()
  const { recover } = await startFramework(() => game.signInAgain())
  endLeftLoading()
  const took = `${(clock.now() - stageStands) / 1000}秒 <<<<<<<<<`
  if (recover) {
    log(` >>>>>>>>> terrok库还原所有状态时间为:${took}`)
    game.restoreLogins()
    reportRestore(clock.now() - began)
  } else {
    log(` >>>>>>>>> terrok库初始化时间为:${took}`)
    terrok.activeProtoCache(ONE_YEAR)
    game.openUI()
    reportStart(clock.now() - began)
  }
  // Many pages have it without waiting for it: on a slow line they would stand without a way back.
  loader.load(WAY_BACK, { group: WAY_BACK })
  clock.once(CALM, main, bringWords)
}

/** Whoever hears that something didn't come could no longer ask for the page that says so. */
function bringWords() {
  loadPage('tips_view').catch(() => {})
  for (const picture of WORDS) loader.load(picture, { group: WAY_BACK })
}

function startBridge() {
  return Velth.init({ sdk_version: marvoly.SDK_VERSION, proj_version: CPlayerInfo.instance().getH5Version() })
}

/** The host has answered. Tells whether the pages of last time stand again. */
async function startFramework(signIn: () => Promise<void>): Promise<{ recover: boolean }> {
  CPlayerInfo.instance().getModuleAbility()
  CPlayerInfo.instance().setAppConfigFromRam()
  // Before the framework starts, because pages that it opens again ask for their region.
  AreaConfig.instance().nativeInitInfo = Velth.nativeInfo!
  const resolution = getUIType()
  setVariant(VARIANTS[resolution])
  // Before it, too: while pages come back their login may turn out to have expired.
  for (const page of predefinedPages()) terrok.addPreDefineUI(page)
  const engine = new CEngineAdapter()
  const started = await terrok.init({ engine, resolution, engineMajorVersion: E_ENGINE_VERSION_MAJOR.V2, signIn })
  loadFonts(
    (path) => loader.url(path),
    (path, loaded) => log(`字体${path}加载${loaded ? '成功' : '失败'}`),
  )
  return started
}

main().catch(console.error)
