import { Page } from '../../core/layout/page'
import { page_advice as layout } from '../../ui/home/page_advice'

/** The recommend tab. The home page builds it when the tab is first shown, and keeps it. */
export class page_advice extends Page(layout) {
  /** Shows what the service recommends; called at each showing of the tab and at each refresh. */
  updateData(_list: unknown) {}

  /** The tab is shown, or another one is. */
  changeVisible(_visible: boolean) {}
}
