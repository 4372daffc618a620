import { stretched } from '../../component/look/controls'
import { wordsOn } from '../../component/look/words'
import { Page } from '../../core/layout/page'
import { getIsOther } from '../../core/tools/device'
import { omission } from '../../core/tools/texts'
import { MyClassControl } from '../../model/my_class/MyClassControl'
import { MyClassModel } from '../../model/my_class/MyClassModel'
import type { Grade } from '../../model/my_class/records'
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
  private readonly course: { id: number; grade?: number } = { id: 0 }
  private readonly strip = new LeafStrip(this.view_content, this.course)
  private grades: Grade[] = []

  override setPageData(open: ParamRespOpenUI, { cardInfo }: Given<'myclass_list'>) {
    MyClassControl.ins().isIpad = open.resolution === E_RESOLUTION_TYPE.RATIO_PAD
    const { id, gradeList, subjectType = 0, name } = cardInfo
    this.grades = gradeList ?? []
    Object.assign(this.course, { id, grade: this.grades[0]?.id })
    this.img_type.skin = subjectIcon(subjectType)
    if (name) this.lab_title.text = omission(`${name}${this.grades[0]?.name ?? ''}`, LONGEST)
    this.setUpGrades(name ?? '')
    this.setUpMenu()
    this.img_return.on('click', this, () => this.close())
    this.img_location.on('click', this, () => this.strip.toStart(this.list_menu_bottom.selectedIndex))
    this.img_serach.on('click', this, () => MyClassControl.ins().openMyClassSearchLesson())
    this.img_sign.on('click', this, () => MyClassControl.ins().openMyClassSignTip(id, this.course.grade))
    this.load()
  }

  override onPageClose() {
    MyClassModel.ins.clearSubjectData()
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
      const place = (menu.scroll.max * value) / Math.max(1, view_content.scroll.max)
      if (place > STILL) menu.scroll.value = place
    })
  }

  private setUpGrades(course: string) {
    const { box_list_desc, list_type, img_more, grades } = this
    const row = getIsOther() ? GRADES.row.wide : GRADES.row.pad
    const around = 2 * list_type.y
    list_type.height = row * Math.min(GRADES.most, grades.length)
    box_list_desc.height = list_type.height + around
    list_type.array = grades.map(({ name = '' }) => ({ item_lab: `${course}${name}` }))
    const toggle = () => {
      box_list_desc.visible = !box_list_desc.visible && grades.length > 0
      img_more.scaleY = box_list_desc.visible ? 1 : -1
    }
    this.box_title_vip.on('click', this, () => {
      this.box_title_vip.pause()
      toggle()
    })
    list_type.onPointer((event, index) => {
      if (event.type !== 'click') return
      toggle()
      this.course.grade = grades[index].id
      this.load()
    })
  }

  /** The units of the chosen grade. If they don't come, those of before stay. */
  private async load() {
    const { id, grade } = this.course
    const units = await this.still(MyClassModel.ins.requestSubjectList(id, grade))
    if (!units || grade !== this.course.grade) return
    const { list_menu_bottom: menu } = this
    menu.selectedIndex = -1
    menu.array = units.map(({ name = '' }) => ({ lab: omission(name, LONGEST) }))
    this.strip.show(units)
    if (!units.length) menu.visible = false
    else menu.selectedIndex = 0
    menu.width = menu.pitch * Math.min(IN_VIEW, units.length)
  }
}
