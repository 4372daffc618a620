import { getLogger } from '../log/logger'
import type { PageView, ParamRespOpenUI } from './page_contract'

/**
 * Gives a page its data, and reports for it when it is ready `at once`. If what it awaits fails, nobody else would: the
 * clouds open all the same.
 */
export function fillPage(page: PageView, open: ParamRespOpenUI, params: object = {}) {
  const filling = page.setPageData?.(open, params as never)
  const end = () => page.ready === 'at once' && open.pagePrepared()
  if (!(filling instanceof Promise)) return void end()
  filling.then(end, (error) => {
    getLogger().warn('页面setPageData报错[{0}]:{1}', open.page, error)
    if (page.ready !== 'never') open.pagePrepared()
  })
}
