/*
 * Fills a window with the name, tip, text and picture it is given, and speaks the dub if there is
 * one.
 */
import { Page } from '../../../core/layout/page'
import { sayAlone } from '../../../core/sound/say_alone'
import { sound } from '../../../engine/sound/sound'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { reRead_win as layout } from '../../../ui/mini_game/class_exercise/reRead_win'

/** A clue of a map's story, which the child finds after a lesson. */
export class reRead_win extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { name, tip, text, img, dub }: Given<'reRead_win'>) {
    for (const button of [this.btnOK, this.btnClose]) button.on('click', this, () => this.close())
    // An empty string becomes dashes too, since || replaces it; the picture's ?? replaces null and
    // undefined alone.
    this.itemName.text = name || '---'
    this.labTopic.text = tip || '---'
    this.labDec.text = text || '---'
    this.itemPic.skin = img ?? ''
    if (dub) sayAlone(dub)
  }

  override onPageClose() {
    // Closing early would otherwise leave effects sounding after the window.
    sound.stopEffects()
  }
}
