/*
 * Shows the terms, as plain text and a picture, in a page with a drawer that slides in and out by
 * its tab.
 */
import { Page } from '../../core/layout/page'
import { analysisHtmlToText } from '../../core/tools/texts'
import { tween } from '../../engine/tween'
import { KeptFirst } from '../../model/kept_first'
import { CRequestData } from '../../model/lesson/CRequestData'
import { bk_tip as layout } from '../../ui/live_lesson/bk_tip'

interface Terms {
  content?: string
  fileUrl?: string
}

/** Ms in which the drawer opens. */
const SLIDE = 300

/** The terms on which lessons are made up for. */
export class bk_tip extends Page(layout) {
  /**
   * The drawer's place in the layout, read before anything moves it; `slide` compares with it to
   * tell shut from open.
   */
  private readonly shut = this.boxEwm.right!

  override setPageData() {
    this.btnOk.on('click', this, () => this.close())
    this.sm.on('click', this, this.slide)
    new KeptFirst(this).load<Terms | null>(CRequestData.question.studentContent(), (terms) => this.show(terms))
  }

  private show(terms: Terms | null) {
    const { content = '', fileUrl = '' } = terms ?? {}
    // Splits before the tags are stripped, so that each paragraph keeps its own line; empty ones
    // are dropped below.
    const paragraphs = content.split('</p>').map(analysisHtmlToText)
    this.labTerms.text = paragraphs.filter(Boolean).join('\n')
    this.imgM.skin = fileUrl
  }

  private slide() {
    const { boxEwm, sm, point } = this
    const isShut = boxEwm.right === this.shut
    // A tap halfway would find `right` unequal to `shut` and take the drawer for open, so the tab
    // is deaf until the slide is done.
    sm.mouseEnabled = false
    point.rotation = isShut ? 0 : 180
    tween(boxEwm, { right: isShut ? 0 : this.shut } as object, SLIDE, { done: () => (sm.mouseEnabled = true) })
  }
}
