import { clock } from '../../../clock/clock'
import type { NodesOf } from '../../../core/layout/layout'
import { listOf } from '../../../model/answers'
import { playVideo } from '../../../model/play_video'
import type { notice as layout } from '../../../ui/mini_game/activtiy/notice'

export interface NoticeVideo {
  /** Its picture, and the video itself. */
  videoImg: string
  video: string
}

/** Ms that a picture shows before the next one takes its turn; some stay longer. */
const STAYS = 5000
const STAYS_LONG = 10_000
const LONG_AFTER = [4, 9]

type Nodes = Pick<NodesOf<typeof layout>, 'listImage' | 'btnVideo' | 'btnLeft' | 'btnRight'>

/** The videos of a notice: their pictures take turns, and the one in view can be played. */
export class VideoStrip {
  private videos: readonly NoticeVideo[] = []
  private at = 0
  private delay = STAYS

  constructor(private readonly nodes: Nodes) {}

  /** Shows those of a notice from the first one on, or nothing if it has none. */
  show(videos?: readonly NoticeVideo[] | null) {
    const { listImage, btnVideo, btnLeft, btnRight } = this.nodes
    this.videos = listOf(videos)
    this.at = 0
    clock.clear(listImage, this.goOn)
    listImage.visible = btnVideo.visible = this.videos.length > 0
    btnLeft.visible = btnRight.visible = this.videos.length > 1
    listImage.array = this.videos.map(({ videoImg }) => ({ imgVideo: videoImg }))
    listImage.scrollTo(0)
    this.wait()
  }

  /** To the next one (1) or the one before (−1), all around. */
  turn(step: 1 | -1) {
    const { length } = this.videos
    if (!length) return
    clock.clear(this.nodes.listImage, this.goOn)
    this.at = (this.at + step + length) % length
    this.nodes.listImage.tweenTo(this.at, 500, () => this.wait())
  }

  play() {
    const videoUrl = this.videos[this.at]?.video
    if (!videoUrl) return
    const shown = { videoFullScreen: 0, needCloseButton: 1, needSkipButton: 0, needControlBar: 1 } as const
    playVideo({ videoUrl, ...shown, playType: 0, autoPlay: 1 })
  }

  private wait() {
    if (this.videos.length > 1) clock.once(this.delay, this.nodes.listImage, this.goOn)
  }

  private readonly goOn = () => {
    this.delay = LONG_AFTER.includes(this.at) ? STAYS_LONG : STAYS
    this.turn(1)
  }
}
