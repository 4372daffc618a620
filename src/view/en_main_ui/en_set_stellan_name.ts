/*
 * Offers names by sex and takes a written one as well; what stands in the input when the child
 * saves is emitted as an event, and then the page closes. One request brings the groups of names
 * for both sexes, and `applyMyList` shows one group at a time. Choosing only copies a name into
 * the input, so chosen and written names take the same way through `allowSave` and `openSelName`.
 */
import { EN_EVENT } from '../../common/lessons/english'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { getIsPc } from '../../core/tools/device'
import { error, log } from '../../core/tools/log'
import { onShowTips } from '../../core/tools/overlays'
import { getRandom } from '../../core/tools/random'
import { tween } from '../../engine/tween'
import { listOf } from '../../model/answers'
import { ask } from '../../model/ask'
import { loading } from '../../model/loading'
import type { ServerReply } from '../../terrok/request/envelope'
import { en_set_stellan_name as layout } from '../../ui/en_main_ui/en_set_stellan_name'

interface NameGroup {
  listName?: string[] | null
}
type Sex = 'man' | 'woman'
type Names = ServerReply<{ [S in Sex]?: NameGroup[] | null } | null>

const SHOWN = 6
const LONGEST = 20
const [INK, SOFT, CHOSEN] = ['#3C505A', '#CCCCCC', '#E45C26']

/** Lets a child choose its English name, or write one. Who opened the page hears of it. */
export class en_set_stellan_name extends Page(layout) {
  /**
   * The whole reply is kept, so that another sex or group needs no further request.
   */
  private mSaveData: Names | null = null
  private mSelStr = ''
  private sex: Sex = 'man'
  /**
   * Runs parallel to the rows of the list: `choose` finds a name by the index of its row.
   */
  private names: string[] = []

  constructor() {
    super()
    this.markSex()
    // These wait for `load`, as there is nothing to switch between before the names have come.
    // After a failed request they stay off, while writing and saving still work.
    for (const button of [this.btnMan, this.btnWoman, this.btnChange]) button.mouseEnabled = false
    this.btnSave.disabled = true
  }

  override setPageData() {
    this.btnClose.on('click', this, () => this.close())
    this.btnSave.on('click', this, () => this.openSelName())
    this.btnChange.on('click', this, this.changeName)
    for (const button of [this.btnMan, this.btnWoman])
      button.on('click', this, () => this.changeSex(button.name as Sex))
    this.listSelName.onRender(({ imgSel, labName }, index) => {
      const isChosen = index === this.listSelName.selectedIndex
      imgSel.visible = isChosen
      labName.color = isChosen ? CHOSEN : INK
    })
    this.listSelName.onPointer(({ type }, index) => {
      if (type === 'click') this.choose(index)
    })
    this.inputOne.on('input', this, this.allowSave)
    this.inputOne.on('blur', this, this.cleanName)
    this.load()
  }

  private async load() {
    const asking = ask.lessons('/api_index.php/stellan/user/nicknames', {}, { mayBeKept: true })
    try {
      this.mSaveData = (await this.still(loading(asking))).protoData as never
      this.applyMyList(this.groups[0])
      for (const button of [this.btnMan, this.btnWoman, this.btnChange]) button.mouseEnabled = true
    } catch (failure) {
      error(failure)
      onShowTips('获取失败，请重试')
    }
  }

  /**
   * Read anew for the sex of the moment. Without a group for it `groups[0]` is undefined, which
   * `applyMyList` shows as an empty list.
   */
  private get groups(): NameGroup[] {
    return listOf(this.mSaveData?.data?.[this.sex])
  }

  private applyMyList(group: NameGroup | undefined) {
    // An index from the old list would mark some other name in the new one. The input keeps its
    // text, so a name chosen before can still be saved.
    this.listSelName.selectedIndex = -1
    this.names = listOf(group?.listName).slice(0, SHOWN)
    this.listSelName.array = this.names.map((labName) => ({ labName }))
    this.listSelName.visible = true
  }

  private changeSex(sex: Sex) {
    this.sex = sex
    this.markSex()
    this.applyMyList(this.groups[0])
  }

  private markSex() {
    const isMan = this.sex === 'man'
    this.btnMan.gray = !isMan
    this.btnWoman.gray = isMan
    this.labMan.color = isMan ? INK : SOFT
    this.labWoman.color = isMan ? SOFT : INK
    this.imgMove.x = (isMan ? this.btnMan : this.btnWoman).x
  }

  /** Another group of names, at random. */
  private changeName() {
    tween(this.imgRaio, { rotation: this.imgRaio.rotation + 180 }, 350)
    const { groups } = this
    // Nothing keeps the group that is shown from being drawn again.
    this.applyMyList(groups[getRandom(groups.length - 1, 0)])
  }

  private choose(index: number) {
    const name = this.names[index]
    if (name === undefined) return
    this.listSelName.selectedIndex = index
    this.mSelStr = name
    this.inputOne.text = name
    // The text was set by code and not typed, so the button is brought up to date here.
    this.allowSave()
  }

  private allowSave() {
    // One sign is enough here; the length is checked on saving.
    this.btnSave.disabled = !this.inputOne.text
  }

  /** Keyboards of devices offer more than the letters that a name is made of. */
  private cleanName() {
    // On a computer the text stays as it was written. This runs on blur, so other signs can stand
    // in the input while the child is typing.
    if (!getIsPc()) this.inputOne.text = this.inputOne.text.replace(/[^a-z]/gi, '').slice(0, LONGEST)
    this.allowSave()
  }

  private openSelName() {
    log(this.mSelStr)
    // The input counts and not `mSelStr`, since a chosen name may have been changed by hand
    // afterwards.
    const name = this.inputOne.text
    if (name.length < 2) return onShowTips('请选择至少两位字母的名字')
    EventNotice.instance().Emit(EN_EVENT.EVENT_SET_ENGLISH_NAME, name)
    this.close()
  }
}
