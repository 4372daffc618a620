import { Page } from '../../core/layout/page'
import { title_tag as layout } from '../../ui/myclass/title_tag'

/** Says what kind of courses begin here. */
export class title_tag extends Page(layout) {
  say(text: string): this {
    this.lab_title.text = text
    return this
  }
}
