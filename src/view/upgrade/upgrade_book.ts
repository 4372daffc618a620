import { clock } from '../../clock/clock'
import { CLOSE_UPGRADE_LETTER, E_NEW_EVENT, SHARE_UPGRADE_PNG } from '../../common/events'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { sayAlone } from '../../core/sound/say_alone'
import { getIsSmall } from '../../core/tools/device'
import { omission } from '../../core/tools/texts'
import { getGlobalPoint, getUIByName } from '../../core/tools/windows'
import type { Node } from '../../engine/node'
import type { Image } from '../../engine/nodes/image'
import type { Label } from '../../engine/nodes/label'
import { sound } from '../../engine/sound/sound'
import { plain } from '../../engine/text/markup'
import { tween } from '../../engine/tween'
import { COpenPage } from '../../model/home/openers/COpenPage'
import type { Given } from '../../model/pages/all'
import { endUnpacking, mementoOf, type StageBook } from '../../model/upgrade/memento'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import type { PageView, ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { upgrade_book as layout } from '../../ui/upgrade/upgrade_book'
import { fitLines, fitText } from '../fit_text'

const VOICE = 'pages/upgrade/sound/letter.wav'
/** So wide a name may be in a heading; a Chinese letter counts two. */
const NAME = 12

/** The old home, as far as the book flies to it. */
type OldHome = PageView & { img_gift?: Node; btnPlayGround?: Node }

/** What is left of a stage of the course: a photo, a trophy, and a letter from the teacher. */
export class upgrade_book extends Page(layout) {
  private isNew = false
  /** The letter was opened, or there is none. */
  private isLetter = false
  /** A card was handed to the host. */
  private isShare = false
  private isClosing = false

  override setPageData(_open: ParamRespOpenUI, { data, isNew = false }: Given<'upgrade_book'>) {
    this.isNew = isNew
    if (!data) return this.leave()
    if (isNew) endUnpacking()
    EventNotice.instance().AddNotices(this, this.told)
    clock.once(100, this, () => (this.mBox.visible = true))
    this.box_tap.visible = isNew
    this.fill(data)
    this.listen(data)
    const first = isNew ? '是' : '否'
    SENSOR.STUDENT.学生端_升阶礼包_首页礼包({ giftType: '已拆状态', click: first, firstTime: first })
  }

  override onPageClose() {
    sound.stop(VOICE)
  }

  private readonly told = {
    [CLOSE_UPGRADE_LETTER]: () => this.pointOn(),
    [SHARE_UPGRADE_PNG]: () => {
      this.isShare = true
      this.pointOn()
    },
  }

  private fill({ title, info, prize, letter }: StageBook) {
    this.lab_title.text = title ?? ''
    this.lab_time.text = `于 ${info?.picTime ?? ''} 记录`
    bring(info?.picture, this.img_photo, this.lab_photoLoad)
    this.img_trophy.skin = prize?.picture ?? ''
    this.lab_trophy.text = prize?.prizeName ?? ''
    this.lab_trophy_desc.text = prize?.prizeDesc ?? ''
    fitLines(this.lab_title)
    fitText(this.lab_trophy, this.lab_trophy.width)
    fitText(this.lab_trophy_desc, this.lab_trophy_desc.width, 124)
    bring(letter?.picture, this.img_letter, this.lab_letterLoad)
    if (letter?.picture) {
      const child = CPlayerInfo.instance().getUserInfo()?.data?.name
      const [large, small] = getIsSmall() ? [36, 32] : [32, 28]
      this.html_title.innerHTML = heading(['青栗素质给', '的一封信'], child, large)
      this.html_sub.innerHTML = heading(['来自', '亲笔书写'], letter.teacherNickName, small)
    } else {
      this.noLetter.play()
      this.isLetter = true
      this.pointOn()
    }
  }

  private listen(book: StageBook) {
    this.btn_speaker.on('click', this, () => sayAlone(VOICE))
    this.img_letter.on('click', this, () => {
      this.isLetter = true
      this.box_tap.visible = false
      sound.stop(VOICE)
      COpenPage.openUpgradeLetterPop(mementoOf(book, this.isNew))
    })
    this.btn_share.on('click', this, () => {
      sound.stop(VOICE)
      COpenPage.openUpgradeChoicePop(mementoOf(book, this.isNew))
    })
    this.btn_close.on('click', this, this.fold)
  }

  /** After the letter the hand shows where to share, until that is done. */
  private pointOn() {
    if (!this.isNew || !this.isLetter) return
    this.box_tap.visible = !this.isShare
    if (!this.isShare) this.box_pos2.addChild(this.box_tap)
  }

  /** The book gets small, and flies to where the old home keeps it. */
  private fold() {
    if (this.isClosing) return
    this.isClosing = true
    const { mBox } = this
    const { x, y } = this.shelf() ?? mBox
    const from = { x: mBox.x, y: mBox.y }
    // Its pins would hold it in the middle.
    mBox.centerX = mBox.centerY = undefined
    mBox.pos(from.x, from.y)
    tween<Node>(mBox, { x, y, scaleX: 0, scaleY: 0, alpha: 0 }, 500)
    tween<Node>(this.img_bg, { alpha: 0 }, 500)
    clock.once(550, this, this.leave)
  }

  private shelf() {
    const home = getUIByName<OldHome>(E_UI_TYPE.STATIC_BACK, 'static_main_view')
    const place = getGlobalPoint(home?.img_gift?.visible ? home.img_gift : home?.btnPlayGround)
    return place && this.fromStage(place.x, place.y)
  }

  private async leave() {
    await this.close()
    EventNotice.instance().Emit(E_NEW_EVENT.EVENT_POP_CLOSE)
  }
}

/** Shows a picture of the service, and until then that it is on its way. */
function bring(url: string | undefined, image: Image, wait: Label) {
  const end = () => {
    wait.visible = false
    image.visible = true
  }
  wait.visible = !!url
  if (!url) return
  image.on('loaded', image, end)
  image.on('failed', image, end)
  image.skin = url
}

/** Words around somebody's name. */
const heading = ([before, after]: [string, string], name: string | null | undefined, size: number) =>
  `<b style="color:#17AB83">${before} <span style="color:#F38124;font-size:${size + 2}px">“${plain(omission(name ?? '', NAME))}”</span>${after}</b>`
