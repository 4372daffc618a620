import { E_NATIVE_VERSION } from '../../../common/host_abilities'
import { SENSOR } from '../../../core/analytics/sensor'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { onShowTips } from '../../../core/tools/overlays'
import { CEnOpenPage } from '../../../model/en_main_ui/CEnOpenPage'
import { HomeControl } from '../../../model/home/HomeControl'
import { HomeData } from '../../../model/home/HomeData'
import type { EnglishBubble } from '../../../model/home/home_records'
import { openHostPage } from '../../../model/host_page'
import { isNearLesson, LessonEntries } from '../../home/comp/LessonEntries'

/** Said to children who have no account yet. */
const GIFT = '送你一节英语课'
const VERIFY = { moduleName: 'english_entrnce', openType: 3 }

/** The old home's way to English: a child without an account may ask its parents for one. */
export class OldEnglish extends LessonEntries {
  private news: EnglishBubble | null = null
  /** Here it speaks to all who have an account. */
  protected override canHearEnglish = true

  /** `enter` puts the English area in the home's place. */
  constructor(
    page: ConstructorParameters<typeof LessonEntries>[0],
    nodes: ConstructorParameters<typeof LessonEntries>[1],
    private readonly enter: () => void,
  ) {
    super(page, nodes)
    nodes.en_bulbble.on('click', page, () => this.clickBubble())
  }

  override openEnglish() {
    this.report()
    SENSOR.STUDENT.学生端_首页_星澜英语岛({})
    if (this.isReady()) this.enter()
  }

  /** There is nothing to say of programming here. */
  override refreshProgramBubble() {}

  /** Without the way to English there is nothing that it could belong to. */
  protected override showEnglishBubble(news: EnglishBubble | null) {
    this.news = this.nodes.box_english.visible ? news : null
    super.showEnglishBubble(this.news)
  }

  private clickBubble() {
    this.report()
    if (this.nodes.en_lab.text !== GIFT && !isNearLesson(this.news)) return
    if (!this.isReady() || !isNearLesson(this.news)) return
    HomeControl.instance().noticeZOrvuTokenToApp()
    CEnOpenPage.goEnglishClass(this.news!.data as never)
  }

  /** Whether the child has an account; its parents are asked if it has none. */
  private isReady(): boolean {
    const session = CPlayerInfo.instance()
    if (!session.getIsH5() && !session.getUpdateCheck(E_NATIVE_VERSION.ZORVUS_ENGLISH)) return false
    const { orvuUserState } = HomeData.instance()
    if (!orvuUserState) onShowTips('服务加载中，请稍后')
    if (orvuUserState < 0) {
      openHostPage('open_parent_verify', VERIFY)
      SENSOR.ENGLISH.家长验证弹窗展示({ page_from: '英语岛入口' })
    }
    return orvuUserState > 0
  }

  private report() {
    SENSOR.ENGLISH.英语入口点击({ levelEn: '', message: this.nodes.en_lab.text })
  }
}
