import { Page } from '../../core/layout/page'
import { HomeControl } from '../../model/home/HomeControl'
import { guide_view as layout } from '../../ui/new_login/guide_view'

/** Welcomes a new child; a tap leads home. */
export class guide_view extends Page(layout) {
  constructor() {
    super()
    this.on('click', this, () => HomeControl.instance().openHomePage())
  }
}
