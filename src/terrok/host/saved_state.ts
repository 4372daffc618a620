import { dropFromRam, LONGEST_START, loadJsonDataFromRam, saveJsonDataToRam, unwrapStored } from '../config/storage'
import { getLogger } from '../log/logger'
import type { CProtoManager } from '../request/proto_manager'
import { E_UI_TYPE, type ParamReqOpenUI } from '../ui/open_request'
import type { CUIManager } from '../ui/ui_manager'

const PAGES_KEY = 'ui_state'
const CACHE_KEY = 'proto_state'

/** How a start went: with the pages of last time, without any, or as if there had been none because one failed. */
export type Restored = 'pages' | 'nothing' | 'failed'

/**
 * Has the host keep pages, login and answers for as long as its app runs. Fails only if the pages can't be written.
 * While those of last time are still coming back, the host has them all already.
 */
export async function saveStates(ui: CUIManager, requests: CProtoManager) {
  const log = getLogger()
  // Not even the login has come back yet: without one, the host would drop what it has.
  if (restoring.has(ui) && !requests.getCookieSyn()) return
  if (!restoring.has(ui))
    await saveJsonDataToRam({ key: PAGES_KEY, value: await ui.serialize() }).then(
      () => log.info('UI管理器状态保存成功'),
      () => log.warn('UI管理器状态保存失败, saveJsonDataToRam失败'),
    )
  try {
    const answers = await requests.serialize()
    if (!answers) return log.warn('协议管理器状态保存失败: 保存数据为空')
    await saveJsonDataToRam({ key: CACHE_KEY, value: answers })
    log.info('协议管理器状态保存成功')
  } catch (error) {
    log.warn('协议管理器状态保存失败:{0}', error)
  }
}

/** Whose pages are coming back at this moment. */
const restoring = new WeakSet<CUIManager>()

/** Brings back what `saveStates` saved, if the host still has it; without its login, that of the device. */
export async function loadStates(
  ui: CUIManager,
  requests: CProtoManager,
  { reopenUI, signIn }: { reopenUI(request: ParamReqOpenUI): Promise<void>; signIn(): Promise<void> },
): Promise<Restored> {
  // From here on: whoever is shut down while the host still tells what it has would save that there is nothing.
  restoring.add(ui)
  const pages = await read(PAGES_KEY, LONGEST_START)
  if (pages === undefined) {
    restoring.delete(ui)
    return 'nothing'
  }
  // The pages ask for their data as soon as they open: without the login they would count as signed out.
  await requests.restoreLogin().catch((error) => {
    getLogger().warn('cookie还原失败 {0}', error)
    return signIn().catch((error) => getLogger().warn(error))
  })
  // Also without them: a client that keeps no answers takes each request that fails for a lost network.
  requests.activeCache()
  // Pages do without them: they ask for their data themselves, and the family waits.
  const answers = await read(CACHE_KEY)
  if (answers !== undefined) {
    await requests.deserialze(answers).catch((error) => getLogger().warn('协议缓存还原失败 {0}', error))
  }
  // The host has shut the client down once more: the next start tries again.
  if (ui.isDisposed) return 'failed'
  try {
    const stand = await ui.deserialze(pages, reopenUI)
    // They have had their turn, and a start without a shutdown before it begins afresh. That is decided: whatever ended
    // the client then, a page that crashes it may have, and would do so at each start, with a child who can't get past it.
    if (restoring.delete(ui)) forgetPages()
    // A page that the host had asked for before the first one came lies over nothing: whoever closes it must find a home.
    return stand && ui.pages[E_UI_TYPE.STATIC_BACK].length ? 'pages' : 'nothing'
  } catch (error) {
    if (ui.isDisposed) return 'failed'
    restoring.delete(ui)
    getLogger().warn('UI缓存还原失败 {0}', error)
    // Otherwise the next start would fail on the same page.
    forgetPages()
    requests.clearCookieSyn()
    return 'failed'
  }
}

/** The next start begins afresh, unless pages are saved again. */
export const forgetPages = () => dropFromRam(PAGES_KEY)

async function read(key: string, longest?: number): Promise<string | undefined> {
  try {
    const { value } = await loadJsonDataFromRam({ key }, longest)
    getLogger().sdk(`read ${key}`)
    return unwrapStored(key, value) as string
  } catch {
    return undefined
  }
}
