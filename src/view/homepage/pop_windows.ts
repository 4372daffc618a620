/*
 * Shows one of several fixed messages about a lesson, chosen by the state in `nums`. The state
 * picks a function from SAYS, which turns the params into texts keyed by the names of the labels,
 * and setPageData fills and shows just those labels. The board then drops in, and any of the three
 * ways out lets it fly off before the page closes.
 */
import { ESHOWWIN_STATE } from '../../common/lessons/lessons'
import { ONE_MINITE_TICK } from '../../common/time'
import { Page } from '../../core/layout/page'
import { analysisHtmlToText } from '../../core/tools/texts'
import { entryWindow } from '../../model/lesson/entry_window'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { pop_windows as layout } from '../../ui/homepage/pop_windows'
import { dropIn, flyOut } from './drop_in'

type Said = Given<'pop_windows'>

type Line = 'lab_title' | 'lab_qj' | 'lab_note' | 'lab_err' | 'lab_err2' | 'lab_order1' | 'lab_order2' | 'lab_order3'
type Lines = Partial<Record<Line, string>>

/** The lines of each state; all others stay hidden. */
const SAYS: Record<ESHOWWIN_STATE, (said: Said) => Lines> = {
  // The minutes are worked out when the page opens, not when the table is built.
  [ESHOWWIN_STATE.COURSE_NOSTARTED]: () => ({
    lab_title: '课堂未开始',
    lab_qj: `开课前${minutesBefore()}分钟才能进入课堂，去做课前预习或设备检测吧！`,
  }),
  [ESHOWWIN_STATE.COURSE_LEAVE]: () => ({
    lab_title: '你已提出请假',
    lab_qj: '抱歉，请假后不能进入课堂，如有疑问，请联系工作人员！',
  }),
  // Puts the reason in `str` under the fixed heading; without one the second line is shown empty.
  [ESHOWWIN_STATE.ORDER_FAILED]: ({ str }) => ({ lab_err: '预约补课失败', lab_err2: str ?? '' }),
  [ESHOWWIN_STATE.ORDER_SUCC]: ({ str, str2, str3 }) => ({
    lab_title: '课程开放划扣1个正课课时!',
    lab_order1: `补课方式:${str ?? ''}`,
    lab_order2: `补课课时:${str2 ?? ''}`,
    lab_order3: `缺课时间:${str3 ?? ''}`,
  }),
  [ESHOWWIN_STATE.ORDER_FAILED_RE]: () => ({ lab_title: '您已预约过这节课的补课,不要重复预约' }),
  // Here `str` is the note, passed through analysisHtmlToText, and `str2` is the skin of the
  // picture, set further down.
  [ESHOWWIN_STATE.SHOW_QRIMG]: ({ str }) => ({ lab_note: analysisHtmlToText(str ?? '') }),
  [ESHOWWIN_STATE.COURSE_TRUANCY]: () => ({
    lab_title: '课程已旷课',
    lab_qj: '本节课已旷课，无法进入课堂。如有疑问，请联系工作人员！',
  }),
  [ESHOWWIN_STATE.COURSE_COMPLETE]: () => ({ lab_title: '上课完成', lab_qj: '你已完成课程学习' }),
  [ESHOWWIN_STATE.COURSE_LEAVE_EC]: () => ({
    lab_title: '你已提出请假',
    lab_qj: '这节课你请假了，暂时不提供AI补课，请联系申请插班补课吧',
  }),
}

/** Tells why there is no lesson to go to, or what became of a booking. */
export class pop_windows extends Page(layout) {
  private leaving = false

  override setPageData(_open: ParamRespOpenUI, said: Given<'pop_windows'>) {
    const lines = Object.entries(SAYS[said.nums](said)) as [Line, string][]
    // A key is at once the name of a label on the page, so a new line needs a label of that name
    // in the layout and an entry in `Line`.
    for (const [name, text] of lines) Object.assign(this[name], { text, visible: true })
    this.img_err.visible = said.nums === ESHOWWIN_STATE.ORDER_FAILED
    this.img_qr.visible = said.nums === ESHOWWIN_STATE.SHOW_QRIMG
    if (this.img_qr.visible) this.img_qr.skin = said.str2 ?? ''
    for (const node of [this.btn_sure, this.btn_close, this.img_bg]) node.on('click', this, () => this.leave())
    dropIn(this.box_board, this.img_bg)
  }

  private leave() {
    // The page stays for the 500 ms of the flight, and further taps in that time must not start a
    // second one.
    if (this.leaving) return
    this.leaving = true
    flyOut(this.box_board, this.img_bg, () => this.close())
  }
}

/**
 * Part of a minute counts as a whole one: a window of 2.5 minutes is announced as 3.
 */
const minutesBefore = () => Math.ceil(entryWindow() / ONE_MINITE_TICK)
