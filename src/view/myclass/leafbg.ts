import { Page } from '../../core/layout/page'
import { MyClassConst } from '../../model/myclass/MyClassConst'
import type { MyClassRecord, Subject } from '../../model/myclass/records'
import { leafbg as layout } from '../../ui/myclass/leafbg'
import { fitText } from '../fit_text'
import { card } from './card'
import { Gradually } from './Gradually'

const IS_AT_IT = 1

/** Where the first lesson of a unit stands, and how far it is from one to the next. */
interface Places {
  first: number
  step: number
  space: number
}

/** One unit of a course, with its lessons as soon as they are here. */
export class leafbg extends Page(layout) {
  private cards: card[] = []
  private readonly work = new Gradually(this)

  setData({ name = '', desc = '', studyStatus }: Subject, isFirst: boolean): this {
    this.lab_title.text = name
    fitText(this.lab_title)
    this.lab_desc.text = desc
    this.img_status.skin = `pages/myclass/text_${studyStatus === IS_AT_IT ? 12 : 11}.png`
    // Nothing comes before it.
    this.img_connet.visible = !isFirst
    return this
  }

  /** Grows to hold all of the unit's lessons. */
  show(lessons: readonly MyClassRecord[], { first, step, space }: Places) {
    this.width = step * (lessons.length + 1) + space
    for (const each of this.cards) each.destroy()
    this.cards = []
    this.work.start(lessons.length, (i) => {
      const each = new card().setCardData(lessons[i], MyClassConst.TYPE_LIST)
      this.cards.push(this.addChild(Object.assign(each, { x: first + step * i, y: 0 })))
    })
  }
}
