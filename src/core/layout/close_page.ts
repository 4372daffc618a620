import { terrok } from '../../terrok/terrok'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { log, warn } from '../tools/log'

/** Closes a page by what it was opened with; tells whether it was still open. */
export const closePage = (open: ParamRespOpenUI): Promise<boolean> =>
  terrok.closeUI(open).then(
    () => {
      log(`关闭${open.page}`)
      return true
    },
    (error) => {
      warn(`关闭报错:${error.stack}`)
      return false
    },
  )
