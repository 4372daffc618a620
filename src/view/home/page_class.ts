import { Page } from '../../core/layout/page'
import { page_class as layout } from '../../ui/home/page_class'

/** The class tab. The home page builds it when the tab is first shown, and keeps it. */
export class page_class extends Page(layout) {
  /** Takes the list of cards; called at each showing of the tab and at each refresh. */
  initDate(_cards: unknown) {}

  /** Shows the way to programming, once it is known whether the child has it. */
  setProgramVisible(_visible: boolean) {}

  /** Takes what is known of the child's English, or nothing if that couldn't be asked. */
  upDateOrvuData(_record?: unknown) {}

  /** The tab is shown, or another one is. */
  changeVisible(_visible: boolean) {}
}
