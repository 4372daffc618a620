import { Page } from '../../core/layout/page'
import { showHand } from '../../runtime/hand'
import { box_aprise as layout, TAG, TAG_SKIN } from '../../ui/en_main_ui/box_aprise'

/** So many letters fit; each further one makes it as much wider. */
const FITS = 5

/** Something that can be said of a lesson. A tap chooses it, and another takes that back. */
export class box_aprise extends Page(layout) {
  constructor() {
    super()
    showHand(this)
    this.on('click', this, () => this.choose(!this.isChosen))
  }

  get text(): string {
    return this.labNameType.text
  }

  get isChosen(): boolean {
    return this.ImgBg.skin === TAG_SKIN.chosen
  }

  applyMyBoxByStr(text: string) {
    this.labNameType.text = text
    this.ImgBg.width = this.width = TAG.width + this.labNameType.fontSize * Math.max(0, text.length - FITS)
  }

  choose(isChosen: boolean) {
    this.ImgBg.skin = isChosen ? TAG_SKIN.chosen : TAG_SKIN.open
    this.labNameType.color = isChosen ? '#E45C26' : '#3C505A'
  }
}
