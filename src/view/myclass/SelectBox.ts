/*
 * Drives a page's tab list: `updateView` fills it with the subjects that the area and a switch
 * allow, and `chooseSubject` sets the chosen tab. The array of subjects has the same order as the
 * tabs, which is how an index from the list becomes a subject in the event. `updateView` has to
 * run first, because `chooseSubject` looks its subject up in that array.
 */
import { E_SUBJECT_TYPE } from '../../common/lessons/subjects'
import { wordsOn } from '../../component/look/words'
import type { NodesOf } from '../../core/layout/layout'
import { AreaConfig } from '../../core/session/AreaConfig'
import { HomeSwitch } from '../../core/session/HomeSwitch'
import type { Node } from '../../engine/node'
import { MyClassConst } from '../../model/myclass/MyClassConst'
import type { myclass_main } from '../../ui/myclass/myclass_main'
import { subjectIcon } from '../../ui/myclass/parts'

const { MATHEMATICS, CHINESE, ART } = E_SUBJECT_TYPE

/** The page's subjects, as tabs. The page hears of a choice by an event of its own. */
export class SelectBox {
  private subjects: E_SUBJECT_TYPE[] = []

  constructor(private readonly on: Node & Pick<NodesOf<typeof myclass_main>, 'box_select_top' | 'img_bg' | 'select'>) {
    on.box_select_top.visible = false
    on.select.selectEnable = true
    on.select.onRender((cell, index) => {
      const isChosen = index === on.select.selectedIndex
      cell.select.visible = isChosen
      // The stroke is set to 0 first, so that one left from the other state goes, while any that
      // `wordsOn` gives still wins.
      Object.assign(cell.lab, { stroke: 0, ...wordsOn(isChosen ? 'orange' : 'white', cell.lab.fontSize) })
    })
    on.select.onSelect((index) => on.event(MyClassConst.EVENT_SELECT_TYPE, this.subjects[index]))
  }

  /** Shows the subjects that there are here. */
  updateView() {
    const chinese = AreaConfig.instance().isAbroad ? '中文' : '口才'
    const all: [E_SUBJECT_TYPE, string][] = [
      [MATHEMATICS, '益智'],
      [CHINESE, chinese],
      [ART, '美术'],
    ]
    const shown = all.filter(([subject]) => subject !== CHINESE || HomeSwitch.instance().getSpeakerEntranceSwitch())
    const { select, img_bg, box_select_top } = this.on
    this.subjects = shown.map(([subject]) => subject)
    // Measured against the full box, whose own width stays: two subjects of three take two thirds
    // of it.
    img_bg.width = (box_select_top.width * shown.length) / all.length
    select.repeatX = shown.length
    select.array = shown.map(([subject, lab]) => ({ lab, icon: subjectIcon(subject) }))
    box_select_top.visible = true
  }

  /** One that isn't there gives way to the first. */
  chooseSubject(subject: E_SUBJECT_TYPE | null | undefined) {
    // With tabs for mathematics and art, art gives 1. Null, or Chinese while its tab is missing,
    // gives -1, which is raised to 0.
    this.on.select.selectedIndex = Math.max(0, this.subjects.indexOf(subject as E_SUBJECT_TYPE))
  }
}
