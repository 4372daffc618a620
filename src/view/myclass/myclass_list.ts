/*
 * Shows one course as a list of grades, a menu of units and a strip with their lessons, and keeps
 * the three in step. Choosing a grade leads to `turnTo`, which asks for its units;
 * `updateSubjectList` then fills menu and strip from the same array, so an index in one is valid
 * in the other. A unit chosen in the menu is opened in the strip, and scrolling the strip moves
 * the menu along.
 */
import { stretched } from '../../component/look/controls'
import { wordsOn } from '../../component/look/words'
import { Page } from '../../core/layout/page'
import { getIsOther } from '../../core/tools/device'
import { omission } from '../../core/tools/texts'
import { recordsIn } from '../../model/live_lesson/course_centre'
import { MyClassConst } from '../../model/myclass/MyClassConst'
import { MyClassControl } from '../../model/myclass/MyClassControl'
import { MyClassModel } from '../../model/myclass/MyClassModel'
import { MyclassData } from '../../model/myclass/MyclassData'
import type { Grade, Subject } from '../../model/myclass/records'
import type { Given } from '../../model/pages/all'
import { E_RESOLUTION_TYPE } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { GRADES, myclass_list as layout } from '../../ui/myclass/myclass_list'
import { subjectIcon } from '../../ui/myclass/parts'
import { LeafStrip } from './LeafStrip'

const LONGEST = 10
/** Units that the menu shows at once. */
const IN_VIEW = 5
/** Pixels from the menu's beginning within which it stays where it is. */
const STILL = 10

/** All lessons of one course and one grade, unit by unit. */
export class myclass_list extends Page(layout) {
  /**
   * The strip holds this same object and reads `id` and `grade` from it at each load. Change its
   * fields; a new object wouldn't reach the strip.
   */
  private readonly course: { id: number; grade?: number } = { id: 0 }
  private readonly strip = new LeafStrip(this.view_content, this.course)
  private grades: Grade[] = []
  private courseName = ''

  override setPageData(open: ParamRespOpenUI, { cardInfo }: Given<'myclass_list'>) {
    MyClassControl.ins().isIpad = open.resolution === E_RESOLUTION_TYPE.RATIO_PAD
    MyClassControl.ins().registListView(this)
    const { id, gradeList, subjectType = 0, name } = cardInfo
    this.grades = gradeList ?? []
    this.courseName = name ?? ''
    this.course.id = id
    this.img_type.skin = subjectIcon(subjectType)
    // The title and the shared course have the first grade before any units arrive. A course
    // without grades passes undefined, here and to `turnTo`.
    this.sayGrade(this.grades[0])
    this.setUpGrades()
    this.setUpMenu()
    this.img_return.on('click', this, () => this.close())
    this.img_location.on('click', this, () => this.strip.toStart(this.list_menu_bottom.selectedIndex))
    this.img_serach.on('click', this, () => MyClassControl.ins().openMyClassSearchLesson())
    // The grade is read at the click, so it is the one on show by then and not the first one.
    this.img_sign.on('click', this, () => MyClassControl.ins().openMyClassSignTip(id, this.course.grade))
    this.turnTo(this.grades[0])
  }

  override onPageClose() {
    MyClassControl.ins().unRegistListView()
    MyclassData.ins.clearSubjectData()
    // The strip wrote these places into the shared MyclassData; they mean nothing once its leaves
    // are gone.
    MyclassData.ins.clearSubjectLocation()
  }

  /** Shows these units in the place of all others. */
  updateSubjectList(subjects: Subject[] | null | undefined) {
    const { list_menu_bottom: menu } = this
    const units = recordsIn(subjects)
    // Nothing is chosen while the units change, and the 0 at the end is a change even if the first
    // unit was chosen before. The menu's callback ignores -1.
    menu.selectedIndex = -1
    menu.array = units.map(({ name = '' }) => ({ lab: omission(name, LONGEST) }))
    // Three units make the menu three pitches wide; eight make it five, and the rest is scrolled
    // to.
    menu.width = menu.pitch * Math.min(IN_VIEW, units.length)
    menu.visible = units.length > 0
    this.strip.show(units)
    // This comes after the strip has its units, because `open` looks the unit up there by index.
    // With no units the index stays at -1.
    if (units.length) menu.selectedIndex = 0
  }

  selectGradeList(index: number) {
    this.toggleGrades()
    this.turnTo(this.grades[index])
  }

  private setUpMenu() {
    const { list_menu_bottom: menu, view_content } = this
    menu.selectEnable = true
    menu.onRender((cell, index) => {
      const colour = index === menu.selectedIndex ? 'orange' : 'white'
      Object.assign(cell.bg, stretched('button', colour))
      Object.assign(cell.lab, { stroke: 0, ...wordsOn(colour, cell.lab.fontSize) })
    })
    menu.onSelect((index) => index >= 0 && this.strip.open(index))
    view_content.scroll.on('change', this, (value) => {
      // Both stand at the same share of their way. If the menu can scroll 300 and the strip 1200,
      // a strip at 400 puts the menu at 100. The lower bound of 1 avoids a division by zero when
      // the strip has nowhere to scroll.
      const place = (menu.scroll.max * value) / Math.max(1, view_content.scroll.max)
      if (place > STILL) menu.scroll.value = place
    })
  }

  private setUpGrades() {
    const { box_list_desc, list_type, grades, courseName } = this
    const row = getIsOther() ? GRADES.row.wide : GRADES.row.pad
    // The gap above the list is repeated below it.
    const around = 2 * list_type.y
    // From `GRADES.most` grades on, the list grows no taller.
    list_type.height = row * Math.min(GRADES.most, grades.length)
    box_list_desc.height = list_type.height + around
    list_type.array = grades.map(({ name = '' }) => ({ item_lab: `${courseName}${name}` }))
    this.box_title_vip.on('click', this, () => {
      this.box_title_vip.pause()
      this.toggleGrades()
    })
    list_type.onPointer((event, index) => {
      // The list reports other pointer events too; only a click is a choice.
      if (event.type === 'click') this.event(MyClassConst.EVENT_UI_SELECT_LIST, index)
    })
    this.on(MyClassConst.EVENT_UI_SELECT_LIST, this, this.selectGradeList)
  }

  private toggleGrades() {
    const { box_list_desc, img_more, grades } = this
    // An open list can always be closed, but one without grades never opens.
    box_list_desc.visible = !box_list_desc.visible && grades.length > 0
    img_more.scaleY = box_list_desc.visible ? 1 : -1
  }

  /** Has the units of a grade come. If they don't, those of before stay. */
  private async turnTo(grade: Grade | undefined) {
    const units = await this.still(MyClassModel.ins.requestSubjectList(this.course.id, grade?.id), 'units')
    if (!units) return
    // The shared course takes the new grade only now. Until the units are here, the strip still
    // shows those of the old grade, and pages loaded for them must be asked for with that grade.
    this.sayGrade(grade)
    this.updateSubjectList(units)
  }

  private sayGrade(grade: Grade | undefined) {
    // The grade is kept even if the course has no name; only the title depends on that.
    this.course.grade = grade?.id
    if (this.courseName) this.lab_title.text = omission(`${this.courseName}${grade?.name ?? ''}`, LONGEST)
  }
}
