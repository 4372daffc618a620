/*
 * Runs the entries at the bottom of the English main view. Each entry holds its text, its picture
 * and what a tap does, which depends on the device and on what the host app supports. The
 * constructor ties four entries to their buttons at once, so they work before any answer has come.
 * reqAiStatus may then lay the row out anew with a fifth entry for AI lessons.
 */
import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { E_EN_COURSE_TYPE } from '../../common/lessons/english'
import { SENSOR } from '../../core/analytics/sensor'
import type { NodesOf } from '../../core/layout/layout'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { getIsAndroid, getIsIos, getIsPc } from '../../core/tools/device'
import { warn } from '../../core/tools/log'
import type { Node } from '../../engine/node'
import type { Image } from '../../engine/nodes/image'
import type { Label } from '../../engine/nodes/label'
import { ask } from '../../model/ask'
import { CEnOpenPage } from '../../model/en_main_ui/CEnOpenPage'
import { CEnPlayerInfo } from '../../model/en_main_ui/CEnPlayerInfo'
import { openHostPage } from '../../model/host_page'
import { loading } from '../../model/loading'
import { openPage } from '../../model/open_page'
import { E_SUBJECT_TYPE } from '../../terrok/ui/open_request'
import type { en_main_view } from '../../ui/en_main_ui/en_main_view'

/** Which lessons with the computer's teacher the child has. */
interface AiStatus {
  cnStatus?: boolean
  enStatus?: boolean
}

interface Entry {
  text: string
  picture: string
  open: () => void
}

const session = () => CPlayerInfo.instance()
/**
 * Passes isTold on to the check. Topics sets it to false, as it has another list to fall back on.
 */
const canDo = (feature: string, isTold = true) => session().getUpdateCheck(feature, isTold)

/** The ways on the beach: tests, lessons, topics and booking. Some children also have lessons with the computer. */
export class EnEntries {
  private ai: AiStatus = {}

  constructor(
    private readonly page: Node,
    private readonly on: NodesOf<typeof en_main_view>,
  ) {
    // The entries are fields, so they are set before this body runs. Their order here must match
    // that of the buttons.
    const { tests, courses, topics, booking } = this
    const buttons = [on.btnEvaluation, on.btnCourse, on.btnRecord, on.btnOrderCourse]
    for (const [i, { open }] of [tests, courses, topics, booking].entries()) buttons[i].on('click', page, open)
  }

  /** Asks whether there are lessons with the computer's teacher; only devices have them. */
  async reqAiStatus() {
    const path = '/yosemite/mar/voly/ai/entrance/status'
    try {
      const userId = CEnPlayerInfo.instance().getUserInfo()?.data?.id
      const address = `/api_index.php/stellan/index/get${path}`
      const asking = ask.lessons<AiStatus | null>(address, { userId }, { mayBeKept: true })
      const { respData } = await this.page.still(loading(asking))
      // Without data the row stays as the constructor left it, just as after a failed request.
      if (!respData) return
      // One of the two kinds of AI lessons is enough for the fifth entry. No await stands between
      // this and the next line, so no tap can meet the new entry with the old status.
      this.lay(!!(respData.cnStatus || respData.enStatus))
      this.ai = respData
    } catch {
      warn(`接口请求失败:${path}`)
    }
  }

  private lay(withAi: boolean) {
    const { imgBoxBottomCenter, labelBoxBottomCenter, imgEmity, labEmity, imgTip, btnCourse } = this.on
    const { tests, courses, topics, booking, lessonsWithAi } = this
    // The AI entry takes the fourth slot and booking moves on to the fifth.
    const entries = withAi ? [tests, courses, topics, lessonsWithAi, booking] : [tests, courses, topics, booking]
    // One x for each entry, shared by picture and label. Both lists must be as long as the entries
    // they belong to.
    const places = withAi ? [83, 301, 526, 745, 961] : [146, 392, 638, 886]
    for (const [i, { text, picture, open }] of entries.entries()) {
      const image = imgBoxBottomCenter.children[i] as Image
      const label = labelBoxBottomCenter.children[i] as Label
      label.text = text
      image.skin = `en_student_res/main_view_ui/${picture}.png`
      image.x = label.x = places[i]
      // A slot can change its entry: the fourth goes from booking to AI lessons. If the page's
      // earlier listener stayed, one tap would do both.
      image.offOwner(this.page)
      image.on('click', this.page, open)
    }
    imgEmity.visible = labEmity.visible = withAi
    // Comes after the loop, which may have moved the button: at 301 the tip goes to 349.
    imgTip.x = btnCourse.x + 48
  }

  private report(button_name: string) {
    SENSOR.ENGLISH.底部功能入口点击({ levelEn: CEnPlayerInfo.instance().getUserLevelStage(), button_name })
  }

  private readonly tests: Entry = {
    text: '我的自评',
    picture: 'img_1',
    open: () => {
      // Computers open the page here and skip the check. Elsewhere a failed check ends the tap
      // before it is reported.
      if (getIsPc()) openPage('en_assessment_center')
      else if (canDo(E_NATIVE_VERSION.EN_MONTH_PANEL)) CEnOpenPage.onOpenEnAsessmentcenter()
      else return
      // Reported under a name of its own, which differs from the text on the label.
      this.report('测评中心')
    },
  }

  private readonly courses: Entry = {
    text: '我的课程',
    picture: 'img_2',
    open: () => {
      // The tip goes with the first tap, whichever page opens.
      this.on.imgTip.visible = false
      if (getIsIos()) openHostPage('en_open_myCourse', {}, E_SUBJECT_TYPE.ENGLISH)
      else openPage('en_course_list', E_EN_COURSE_TYPE.MAIN_COURSE)
      this.report('我的课程')
    },
  }

  private readonly topics: Entry = {
    text: '专题课',
    picture: 'img_3',
    open: () => {
      const level = CEnPlayerInfo.instance().getUserLevelStage()
      if (getIsPc()) openPage('en_topic_list')
      else if (getIsAndroid() && !canDo(E_NATIVE_VERSION.EN_STELLAN_TOPIC_LESSON, false))
        return void openPage('en_course_list', E_EN_COURSE_TYPE.SUBJECT_COURSE)
      else openHostPage('en_open_topicLesson', { level }, E_SUBJECT_TYPE.ENGLISH)
      this.report('专题课')
    },
  }

  private readonly lessonsWithAi: Entry = {
    text: 'AI课',
    picture: 'img_ai',
    open: () => {
      if (!canDo(E_NATIVE_VERSION.EN_STELLAN_AI_ENTANCE_CHANGE)) return
      // Read at the time of the tap, so it uses the latest status; a kind that is missing counts
      // as false.
      CEnOpenPage.onOpenAiCourseList(!!this.ai.cnStatus, !!this.ai.enStatus)
      this.report('AI课')
    },
  }

  private readonly booking: Entry = {
    text: '预约课程',
    picture: 'img_4',
    open: () => {
      CEnOpenPage.openPreview()
      this.report('预约课程')
    },
  }
}
