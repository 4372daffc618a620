/*
 * Shows the parents' messages of one kind and one status, and lets them be opened, read and
 * deleted. MessageList owns the rows and the requests; the page tells it what is wanted and
 * redraws in the callback it handed over, taking everything from messages.rows. Taps and presses
 * on rows all come in through onRow. Deleting takes a second confirmation: a second tap on the
 * same button, or a dialog on a PC. The shown kind and status are also written into the page's
 * params.
 */
import { E_PAGE_TYPE } from '../../../common/page_types'
import type { SelectableObj } from '../../../component/script/SelectableObj'
import { EventNotice } from '../../../core/event/EventNotice'
import { legible } from '../../../core/layout/legible'
import { Page } from '../../../core/layout/page'
import { getIsIos, getIsOther, getIsPc } from '../../../core/tools/device'
import { getNowTime } from '../../../core/tools/now'
import type { Node } from '../../../engine/node'
import { Image } from '../../../engine/nodes/image'
import type { Label } from '../../../engine/nodes/label'
import type { ListCell } from '../../../engine/nodes/list'
import type { Pointing } from '../../../engine/pointer/pointing'
import { taps } from '../../../engine/pointer/taps'
import { stage } from '../../../engine/stage'
import { openHostPage, tellHost } from '../../../model/host_page'
import { MessageList } from '../../../model/main_ui/notice/MessageList'
import { messageDay } from '../../../model/main_ui/notice/message_day'
import { type Message, READ, UNREAD } from '../../../model/main_ui/notice/message_requests'
import { messageNoticePublicFunc } from '../../../model/main_ui/notice/messageNoticePublicFunc'
import { openPlayGround } from '../../../model/mini_game/openers/park'
import { openSpriteWnd } from '../../../model/mini_game/qlSprite/openers'
import { openAddress, openBill } from '../../../model/open_address'
import { openPage } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import { keepFitting } from '../../../runtime/keep_fitting'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { ASIDE, DELETE, message_Notice as layout } from '../../../ui/main_ui/notice/message_Notice'
import { fitText } from '../../fit_text'

const QUESTION = { title: '是否删除消息？', info: '该消息删除后无法再恢复，您确认要删除吗？', type: 0 }
const SURE = '确认删除'
/** A finger that went so far sideways draws a row aside, or back. */
const SWIPE = 50
const LONGEST = 28

/** With what is shown it comes back after a restart. */
type Params = Given<'message_Notice'>

/** The parents' messages. */
export class message_Notice extends Page(layout) {
  private readonly isPc = getIsPc()
  private open!: ParamRespOpenUI
  private params: Params = {}
  /**
   * The callback is called by the list, so code that changes messages needs no draw of its own.
   */
  private readonly messages = new MessageList(() => this.draw())
  /** A PC asks before it deletes this one. */
  private asked: Message | undefined
  /**
   * Where the press began, in the page's coordinates, and the row it began on; undefined while no
   * finger is followed.
   */
  private swipe: { slide: Node; x: number; y: number } | undefined

  override setPageData(open: ParamRespOpenUI, params: Given<'message_Notice'>) {
    this.open = open
    this.params = params
    this.img_back.on('click', this, () => this.close())
    this.txt_weidu.on('click', this, () => this.show(this.messages.kind, UNREAD))
    this.txt_yidu.on('click', this, () => this.show(this.messages.kind, READ))
    this.box_yijianquandu.on('click', this, () => this.messages.readAll())
    const kind = params[1] ?? 0
    for (const choice of this.selBox.children as SelectableObj[]) {
      // The last character of a button's name is its kind, so sel2 stands for kind 2. This holds
      // for a single digit only.
      const own = Number(choice.name.slice(-1))
      choice.isSelected = own === kind
      choice.clickHanler = () => this.choose(own)
    }
    // A PC's window may be lower than any phone.
    const { selBox } = this
    // It shrinks but never grows: with 500 left below its top and a height of 800 the scale is
    // 0.625, with 900 left it stays 1.
    keepFitting(selBox, () => selBox.scale(Math.min(1, (stage.height - selBox.y) / selBox.height)))
    this.askForNotifications()
    // The event doesn't say which question was answered, so deleteAsked acts only if this page has
    // asked one.
    EventNotice.instance().AddNotice('tips_sure', this, this.deleteAsked)
    this.mc_list.onRender((cell, i) => this.drawRow(cell, this.messages.rows[i]))
    this.mc_list.onPointer((event, i, hit) => this.onRow(event, i, hit))
    this.mc_list.scroll.on('change', this, this.readOn)
    // This comes last, when the renderer and the handlers are in place, because it sets the list
    // to work.
    this.show(kind, params[2] ?? UNREAD)
  }

  /** The day may have changed, and messages may have come. */
  override onPageUnfold() {
    this.draw()
    this.messages.look()
  }

  override onPageClose() {
    // A finger may still be down when the page closes; this drops the move and up listeners that
    // track has added.
    stage.pointer.offOwner(this)
    this.messages.close()
    if (this.messages.readBoo) EventNotice.instance().Emit('updateNumMessage')
  }

  // What is shown

  private choose(kind: number) {
    // A tap on the kind already shown changes nothing. Another kind keeps the status, so who looks
    // at read messages goes on seeing read ones.
    if (kind !== this.messages.kind) this.show(kind, this.messages.status)
  }

  private show(kind: number, status: typeof UNREAD | typeof READ) {
    // The object from setPageData is changed in place and not exchanged, as it is what carries
    // kind and status over a restart.
    Object.assign(this.params, { 1: kind, 2: status })
    const titles = [this.img_xuexitixing, this.img_qinglihuodong, this.img_fuwutongzhi, this.img_xitongxiaoxi]
    for (const [i, title] of titles.entries()) title.visible = i === kind
    const isUnread = status === UNREAD
    // Marking everything as read makes sense among unread messages only, so elsewhere the button
    // is grey and deaf.
    this.box_yijianquandu.gray = !isUnread
    this.box_yijianquandu.mouseEnabled = isUnread
    for (const [label, isShown] of [
      [this.txt_weidu, isUnread],
      [this.txt_yidu, !isUnread],
    ] as const) {
      label.bold = isShown
      label.fontSize = legible(pick(isShown ? 30 : 24, isShown ? 42 : 34))
      label.color = isShown ? '#36515B' : '#80888D'
    }
    this.messages.show(kind, status)
  }

  private draw() {
    const { rows, total, hasFailed } = this.messages
    // The list needs only the number of rows; drawRow fetches the message itself by its index.
    this.mc_list.array = rows.map(() => ({}))
    const isKnown = total !== undefined
    // A known total without rows says there are no messages, a failure before any total asks for
    // patience, and while the first answer is still awaited no board shows.
    this.img_kong.visible = (isKnown || hasFailed) && !rows.length
    this.labNothing.text = isKnown ? '暂时没有消息' : '消息还没有加载出来，请稍等'
    this.txt_date.innerHTML = isKnown ? this.countLine(total) : ''
  }

  /** The date is the device's own. */
  private countLine(total: number): string {
    const now = new Date()
    const [size, large, colour] = pick([legible(24), legible(30), '#33CCCC'], [34, 48, '#FF8A00'])
    const plain = (text: string) => `<font size="${size}" color="#36515B">${text}</font>`
    const today = `今天是 ${now.getFullYear()}年${now.getMonth() + 1}月${now.getDate()}日，您现在有`
    const count = `<font size="${large}" color="${colour}"><b>&nbsp;&nbsp;${total}&nbsp;&nbsp;</b></font>`
    return `${plain(today)}${count}${plain(`条${this.messages.status === UNREAD ? '未' : '已'}读消息。`)}`
  }

  private readOn() {
    const { scroll } = this.mc_list
    // Standing short of the end asks for nothing; the end itself, or a pull beyond it, asks for
    // more.
    if (scroll.value >= scroll.max) this.messages.readOn()
  }

  private drawRow(cell: ListCell<unknown>, row: Message | undefined) {
    const slide = cell.childByName('slide')!
    const part = <N extends Node = Label>(name: string) => slide.childByName<N>(name)!
    // Cells serve one message after another, so the offset and the picture of the last one go
    // first, even if there is no message for this index.
    slide.x = 0
    const head = part<Node>('img_head')
    head.removeChildren(true)
    if (!row) return
    const { pushImage, readStatus } = row
    // The service sends nothing at all for what a message lacks.
    const [title, content, time] = [row.pushTitle, row.pushContent, row.pushTime].map((text) => `${text ?? ''}`)
    if (pushImage)
      head.addChild(Object.assign(new Image(), { skin: pushImage, width: head.width, height: head.height }))
    part('txt_biaoti').text = title
    fitText(part('txt_biaoti'))
    // A content of 28 characters stays whole; one of 29 is cut to 28 and gets the dots.
    part('txt_info').text = content.length > LONGEST ? `${content.slice(0, LONGEST)}...` : content
    part('txt_date').text = messageDay(time, getNowTime())
    const isRead = readStatus === READ
    part<Node>('img_delete_pc').visible = isRead && this.isPc
    // Only read messages can be deleted: on a PC by a button of its own, elsewhere by the one that
    // a swipe uncovers. An unread message shows none of the three.
    part<Node>('txt_yidu').visible = part<Node>('img_delete').visible = isRead && !this.isPc
    this.askTwice(part('img_delete'), false)
  }

  private askTwice(button: Node, isSure: boolean) {
    // The button's words are also its state, for deleteAfterTwo reads them to know whether it has
    // asked. Whoever changes the words here must keep them equal to SURE.
    button.width = isSure ? DELETE.sure : DELETE.once
    button.childByName<Label>('txt_delete')!.text = isSure ? SURE : '删除'
    // The wider button reaches over it.
    button.parent!.childByName('txt_date')!.visible = !isSure
  }

  // What a finger does to a row

  private onRow(event: Pointing, index: number, hit: Node) {
    const row = this.messages.rows[index]
    const slide = this.mc_list.getCell(index)?.childByName('slide')
    if (!row || !slide) return
    // A press only starts the following of the finger; the click that may come later is a separate
    // event and passes through the lines below.
    if (event.type === 'press' && !this.isPc && this.messages.status === READ) this.track(slide, event)
    if (event.type !== 'click') return
    if (hit.name === 'img_delete') this.deleteAfterTwo(hit, row)
    else if (hit.name === 'img_delete_pc') this.askToDelete(row)
    else if (!slide.x && row.messageId !== undefined) this.openMessage(row)
  }

  private track(slide: Node, { x, y }: Pointing) {
    this.swipe = { slide, ...this.fromStage(x, y) }
    stage.pointer.on('move', this, this.follow)
    stage.pointer.on('up', this, this.letGo)
  }

  private letGo() {
    stage.pointer.offOwner(this)
    this.swipe = undefined
  }

  private follow(stageX: number, stageY: number) {
    const { slide, x, y } = this.swipe!
    const now = this.fromStage(stageX, stageY)
    // A row that is gone, or a finger that has moved up or down by more than a row's height, ends
    // the swipe, so scrolling doesn't draw rows aside.
    if (slide.destroyed || Math.abs(now.y - y) > slide.height) return this.letGo()
    const way = now.x - x
    // It doesn't open the message as well.
    if (Math.abs(way) > stage.pointer.slip) stage.pointer.noClick()
    // A way of -40 leaves the row alone, -200 draws it aside and 200 brings it back to 0. Once
    // that is decided the finger is let go, so one press moves a row once.
    if (Math.abs(way) < SWIPE) return
    const isOpen = way < 0
    slide.x = isOpen ? -ASIDE : 0
    slide.childByName('txt_yidu')!.visible = !isOpen
    // Closing the row takes back a question that was already asked; otherwise the next single tap
    // would delete.
    if (!isOpen) this.askTwice(slide.childByName('img_delete')!, false)
    this.letGo()
  }

  private deleteAfterTwo(button: Node, row: Message) {
    if (button.childByName<Label>('txt_delete')!.text === SURE) return this.delete(row)
    // Another button now lies under the finger. Without this, quick taps meant for the first one
    // would confirm the deletion too.
    taps.replaced()
    this.askTwice(button, true)
  }

  private askToDelete(row: Message) {
    this.asked = row
    openPage('general_tips', QUESTION)
  }

  private deleteAsked() {
    const { asked } = this
    // Cleared before anything else, so that a later tips_sure from some other dialog finds nothing
    // to delete.
    this.asked = undefined
    if (asked) this.delete(asked)
  }

  private delete(row: Message) {
    // The rows may have changed between question and answer, so the message must still be in the
    // list as the same object.
    if (row.messageId !== undefined && this.messages.rows.includes(row)) this.messages.delete(row)
  }

  /** Leads where a message points; it is read now. */
  private openMessage(row: Message) {
    const { pushType, payLink, action } = row
    // Reading comes before the ways part, so a message counts as read even if it leads nowhere.
    this.messages.read(row)
    // A pushType that is set goes before the action, which is then ignored.
    if (pushType) return void openBill(payLink)
    const { type, event = 0, link = '' } = action ?? {}
    if (type === 3) openAddress(link)
    // Type 3 ends here as well, its address having been handed over. Type 2 goes on only with an
    // event other than 0.
    if (type !== 2 || !event) return
    if (event === E_PAGE_TYPE.HOME_PAGE) this.close()
    else if (event === E_PAGE_TYPE.AMUSEMENT_PARK) openPlayGround(false)
    else if (event === E_PAGE_TYPE.SPRITE_HOME) openSpriteWnd()
    else messageNoticePublicFunc.instance().openPageView('', 0, type, event, link)
  }

  // Notifications of the system

  /** Devices on which parents may have turned them off offer the way to turn them on. */
  private askForNotifications() {
    if (!getIsIos()) return
    this.open.onMessage('notificaitonPermissionCheck', (answer: { value?: number } | null) => {
      // The tip shows only for a value of 0; no answer at all leaves it as it is. The listener is
      // set before the question goes out below, so that an answer can't come too early.
      if (answer) this.img_tips.visible = answer.value === 0
    })
    this.img_closeTips.on('click', this, () => (this.img_tips.visible = false))
    this.img_goOpen.on('click', this, () => openHostPage('notification_turnToSetting', {}))
    tellHost('notificaiton_permissionCheck', {})
  }
}

/**
 * As a const this exists only once the module has run to its end; that is enough, since methods
 * alone call it.
 */
const pick = <T>(wide: T, pad: T) => (getIsOther() ? wide : pad)
