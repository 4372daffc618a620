/*
 * Shows a text from its beginning, wherever the one before it had been scrolled to.
 */
import { Page } from '../../core/layout/page'
import { gm_scorll as layout } from '../../ui/gm/gm_scorll'

/** A sheet for long answers. */
export class GMScollText extends Page(layout) {
  constructor() {
    super()
    this.mouseEnabled = true
  }

  show(text: string) {
    this.lab_text.text = text
    this.lab_text.scrollY = 0
  }
}
