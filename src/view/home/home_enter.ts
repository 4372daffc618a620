import { Page } from '../../core/layout/page'
import { home_enter as layout } from '../../ui/home/home_enter'

/** The home page. */
export class home_enter extends Page(layout) {
  /** Shows whose home it is. */
  showName(name: string) {
    this.lab_name.text = name
  }
}
