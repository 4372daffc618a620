/*
 * Fills one layout in two ways, chosen by the content's type: a course with up to three lines of
 * details and a way to its page, or a video with an introduction and buttons to watch it. The
 * content is kept for the click handlers, which read the id, the booking card and the video's
 * address from it. Clearing stops the button's motion and drops the picture.
 */
import { SENSOR } from '../../core/analytics/sensor'
import { onShowTips } from '../../core/tools/overlays'
import { openPage } from '../../model/open_page'
import { playVideo, type VideoOptions } from '../../model/play_video'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { card_intro_view as layout } from '../../ui/main_ui/card_intro_view'
import { fitLines } from '../fit_text'
import { Card } from './strip/Card'

/** What is on offer to a child without lessons. */
interface Content {
  id: number
  /** 1 is a course, all else a video for the eyes. */
  type: number
  title?: string
  /** The first one isn't shown here. */
  courseDetail?: { title: string; value: string }[] | null
  videoUrl?: string
  videoIntroduction?: string
  coverUrl?: string
  /** A free lesson that can be booked with it. */
  addReserveCard?: { reserveButtonAvailable?: number | string } | null
}

const COURSE = 1

/** Presents a course, or a video with exercises for the eyes. */
export class card_intro_view extends Card(layout) {
  private content!: Content

  constructor() {
    super()
    this.btnGo.on('click', this, this.onGo)
    // Both lead to the same video; which of them is visible depends on the type.
    for (const button of [this.btnPlayVideo, this.btnWatch]) button.on('click', this, this.onWatch)
  }

  async setData(_where: number, content: Content): Promise<this> {
    this.content = content
    const { type, title = '', courseDetail, videoUrl, videoIntroduction = '', coverUrl = '' } = content
    const isCourse = type === COURSE
    this.labTitle.text = isCourse ? '课程介绍' : '眼保健操'
    this.labelCourseName.text = title
    fitLines(this.labelCourseName)
    const lines = [this.labelDesc1, this.labelDesc2, this.labelDesc3]
    lines.forEach((line, i) => {
      // The offset skips entry 0, so the three lines show entries 1, 2 and 3. With just two
      // entries, the first line is filled and the others are hidden. A video has no details at
      // all.
      const detail = isCourse ? courseDetail?.[i + 1] : undefined
      line.visible = !!detail
      line.text = detail ? `${detail.title}${detail.value}` : ''
    })
    this.labelDesc4.visible = this.btnWatch.visible = !isCourse
    this.labelDesc4.text = videoIntroduction
    this.btnGo.visible = isCourse && !!courseDetail
    // Moves just while it can be seen and a lesson can be booked. Number accepts both 1 and '1'; a
    // missing value becomes NaN, which isn't above 0.
    this.btnGo.motion = this.btnGo.visible && Number(content.addReserveCard?.reserveButtonAvailable) > 0
    // A course needs details and a video address for this button; a video has it even without an
    // address, and then onWatch tells that none is set.
    this.btnPlayVideo.visible = !isCourse || (!!courseDetail && !!videoUrl)
    this.imgCoursePic.skin = coverUrl
    return this
  }

  clearData() {
    this.btnGo.motion = false
    this.imgCoursePic.skin = ''
  }

  private onGo() {
    SENSOR.STUDENT.学生端_课程介绍卡点击({ button_name: '了解课程按钮' })
    const { id, addReserveCard } = this.content
    openPage('course_new_intro', { id, addReserveCard }, { type: E_UI_TYPE.TIPS, playTrans: false })
  }

  private onWatch() {
    const { videoUrl } = this.content
    if (!videoUrl) return onShowTips('视频没有配置')
    const video = {
      videoUrl,
      videoFullScreen: 0,
      needCloseButton: 1,
      needSkipButton: 0,
      needControlBar: 1,
      playType: 0,
    }
    // The host reports how long it was watched.
    const report = { autoPlay: 1, embedingPointKey: 'inConceptView', embedingPointValue: 'time_inConceptView' }
    playVideo({ ...video, ...report } as VideoOptions)
  }
}
