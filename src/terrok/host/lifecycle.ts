import { clock } from '../../clock/clock'
import { Velth } from '../../velth/velth'
import { E_ERROR_CODE } from '../config/error_code'
import { getPreDefine } from '../config/predefined_pages'
import type { IHostEngine } from '../engine'
import { getLogger } from '../log/logger'
import type { CMessageManager } from '../message/message_manager'
import { message } from '../message/names'
import type { CProtoManager } from '../request/proto_manager'
import type { ParamReqOpenUI } from '../ui/open_request'
import type { CUIManager } from '../ui/ui_manager'
import { loadStates, type Restored, saveStates } from './saved_state'

/** What a start of the framework is made of. */
export interface Running {
  engine: IHostEngine
  ui: CUIManager
  requests: CProtoManager
  messages: CMessageManager
}

/** What the host can make the framework do, handed in from above. */
export interface HostActions {
  openUI(request: ParamReqOpenUI): Promise<void>
  /** Opens a saved page; these follow one another faster than taps may. */
  reopenUI(request: ParamReqOpenUI): Promise<void>
  destroy(): Promise<void>
  /** Signs in with what the device keeps. */
  signIn(): Promise<void>
}

/** Ms after which the host hears once more what it waits for. */
const AGAIN = 5000

const outcomes: Record<Restored, string> = {
  pages: '还原上次页面状态',
  failed: '还原UI失败, 请在上面找Log找到问题页面, SDK主动打开云层',
  nothing: '使用新的页面状态',
}

/** From here on does what the host asks, and reopens the pages of last time. Tells whether they stand again. */
export async function followHost(running: Running, actions: HostActions): Promise<boolean> {
  const { ui, requests, messages } = running
  listen(running, actions)
  // Each reopened page reports itself ready; the host lifts its cover on the first, so it hears only one, at the end.
  messages.addBlockMessage(message.H52NT_PAGE_PREPARED)
  const restored = await loadStates(ui, requests, actions)
  messages.removeBlockMessage(message.H52NT_PAGE_PREPARED)
  getLogger().sdk(outcomes[restored])
  if (restored !== 'nothing') messages.send(message.H52NT_PAGE_PREPARED)
  return restored === 'pages'
}

function listen(running: Running, actions: HostActions) {
  const { engine, ui, messages } = running
  // The host lifts its cover on the first such message. If that gets lost, the family would look at the cover for ever.
  const first = messages.regist(message.H52NT_PAGE_PREPARED, () => {
    first?.dispose()
    clock.once(AGAIN, messages, () => messages.send(message.H52NT_PAGE_PREPARED))
  })
  let isLeaving = false
  messages.regist<{ returnToMain?: number | string } | undefined>(message.NT2H5_SHUTDOWN_UI, (data) => {
    // Asked twice, the second would save what the first has emptied.
    if (isLeaving) return
    isLeaving = true
    shutDown(running, actions, `${data?.returnToMain}` === '1').finally(() => {
      isLeaving = false
    })
  })
  messages.regist(message.NT2H5_HIDE_UI, async () => {
    await engine.setEngineRenderState(false)
    messages.send(message.H52NT_HIDE_UI_SUCCESS)
  })
  messages.regist(message.NT2H5_SHOW_UI, async () => {
    await engine.setEngineRenderState(true)
    messages.send(message.H52NT_SHOW_UI_SUCCESS)
  })
  messages.regist<OpenView | undefined>(message.NT2H5_OPEN_VIEW, (data) => openView(data ?? {}, messages, actions))
  messages.regist(message.NT2H5_FLUSH_TOP_UI, async () => {
    await ui.flushTopPage()
    messages.send(message.H52NT_FLUSH_TOP_UI_SUCCESS)
  })
  messages.regist(message.NT2H5_RETURN_TO_MAIN, async () => {
    await ui.closeAllUI()
    messages.send(message.H52NT_RETURN_TO_MAIN_SUCCESS)
  })
}

interface OpenView {
  module?: string
  page?: string
  param?: unknown
}

async function openView({ module = '', page = '', param }: OpenView, messages: CMessageManager, actions: HostActions) {
  const request = getPreDefine({ model: module, page })
  if (!request) return getLogger().warn('H5拉起没有预定义的H5页面{0}:{1}, 拉起失败', module, page)
  getLogger().info('H5收到原生要求打开H5页面{0}:{1}', module, page)
  try {
    await actions.openUI(request)
    messages.send(message.H52NT_OPEN_VIEW_SUCCESS, { module, page })
  } catch (error) {
    const msg = (error as Error).message
    messages.send(message.H52NT_FAILED, {
      code: E_ERROR_CODE.OPEN_UI_FAILED,
      msg,
      action: message.NT2H5_OPEN_VIEW,
      param,
    })
  }
}

/** Saves and releases everything. The host gets its answer whatever fails, because it waits for it to close the view. */
async function shutDown({ engine, ui, requests }: Running, actions: HostActions, returnsToMain: boolean) {
  try {
    if (returnsToMain) await ui.closeAllUI({ shutdownUI: true })
    engine.screenTouchable(false, message.NT2H5_SHUTDOWN_UI)
    await saveStates(ui, requests)
  } catch (error) {
    getLogger().warn('保存UI状态失败 {0}', error)
  }
  engine.screenTouchable(true)
  // Not waited for: its last step needs a clock, which may stand still when the host has hidden the view.
  actions.destroy().catch((error) => getLogger().warn('销毁失败，执行默认操作 {0}', error))
  getLogger().debug('广播事件到原生:{0}', message.H52NT_SHOUDOWN_UI_SUC)
  const tell = () => Velth.callNative(message.H52NT_SHOUDOWN_UI_SUC)
  tell()
  // Nothing stands here any more: a host that has missed it would leave the family before an empty sky.
  clock.once(AGAIN, Velth, tell)
}
