import { Page } from '../../core/layout/page'
import { page_study as layout } from '../../ui/home/page_study'

/** The study tab. The home page builds it when the tab is first shown, and keeps it. */
export class page_study extends Page(layout) {
  /** Applies the service's switches and fills the frame of further entries; once, right after it was built. */
  initAppEnterUI() {}
}
