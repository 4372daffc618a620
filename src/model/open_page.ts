import { NO_SUCH_PAGE } from '../core/layout/registry'
import { log, warn } from '../core/tools/log'
import { onShowTips } from '../core/tools/overlays'
import { terrok } from '../terrok/terrok'
import type { ParamReqOpenUI } from '../terrok/ui/open_request'

/** Opens a page for a tap, and tells whether it stands. What isn't built yet tells the child so; the rest is logged. */
export async function openPage(request: ParamReqOpenUI): Promise<boolean> {
  try {
    await terrok.openUI(request)
    log(`打开页面${request.page}成功！`)
    return true
  } catch (error) {
    const { message, stack } = error as Error
    warn(`报错:${stack}`)
    if (message.startsWith(NO_SUCH_PAGE)) onShowTips('当前建筑正在建设中')
    return false
  }
}
