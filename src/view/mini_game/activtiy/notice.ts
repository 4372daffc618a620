/*
 * Fetches the notices and shows one poster at a time, with a dot for each notice and the videos of
 * the current one. Arrows, dots and a finger on the posters all end in goTo, which sets the
 * current place, empties the video strip and slides. The strip and the dots are filled again by
 * showNotice when the slide is done. Leafing by finger or dot is set up only for more than one
 * notice.
 */
import { Page } from '../../../core/layout/page'
import { listOf, tellFailed } from '../../../model/answers'
import { ask } from '../../../model/ask'
import { loading } from '../../../model/loading'
import { notice as layout } from '../../../ui/mini_game/activtiy/notice'
import { NoCards } from '../../main_ui/strip/NoCards'
import { closer, darken } from '../common_win/window'
import { type NoticeVideo, VideoStrip } from './VideoStrip'

const REQ_NOTICE = 'app/notice/activityList'

interface Notice {
  /** The first one is its poster. */
  bannerFilesUrls?: string[]
  urls?: NoticeVideo[] | null
}

/** Width of a dot, which stands for a notice. */
const DOT = 38
const dot = (isOn: boolean) => `game_res/activity/ggl_pic_d${isOn ? 1 : 2}.png`

/** The playground's notice board. */
export class notice extends Page(layout) {
  override readonly ready = 'never'
  /**
   * The page itself serves as the set of nodes, since it has the list and the three buttons that
   * the strip works with.
   */
  private readonly videos = new VideoStrip(this)
  private readonly none = new NoCards(this.labNone, { labNothing: this.labNone, btnAgain: this.btnAgain }, () =>
    this.ask(),
  )
  private notices: readonly Notice[] = []
  private current = 0

  override setPageData() {
    this.none.show(undefined)
    const close = closer(this, this.board, this.bg)
    for (const node of [this.bg, this.btnClose]) node.on('click', this, close)
    this.btnVideo.on('click', this, () => this.videos.play())
    this.btnLeft.on('click', this, () => this.videos.turn(-1))
    this.btnRight.on('click', this, () => this.videos.turn(1))
    this.btnSelectLeft.on('click', this, () => this.leaf(-1))
    this.btnSelectRight.on('click', this, () => this.leaf(1))
    darken(this.bg)
    this.ask()
  }

  /**
   * Also run again through the callback given to NoCards, so it sets everything that depends on
   * the answer anew.
   */
  private async ask() {
    const answer = await this.still(loading(ask.park<Notice[]>(REQ_NOTICE))).catch((error) => tellFailed(error, ''))
    this.notices = listOf(answer?.respData)
    const { length } = this.notices
    // An answer without notices and a request that failed are told apart: the first gives 'none',
    // the second 'failed'.
    this.none.show(length ? undefined : answer ? 'none' : 'failed')
    this.imgMask.visible = length > 0
    this.boxSelect.visible = length > 1
    this.listPage.array = this.notices.map(({ bannerFilesUrls }) => ({ imgPoster: bannerFilesUrls?.[0] ?? '' }))
    if (length > 1) this.letLeaf()
    if (length) this.showNotice()
  }

  /** Several notices: a finger can turn them, and each has a dot. */
  private letLeaf() {
    // The dots are centred under the board by their number: three take 3 * 38 = 114, and the mask
    // gets the same place and width.
    const { listPage, pageList, pageListMask, board } = this
    listPage.direction = 'x'
    listPage.scroll.elasticDistance = 10
    // The videos go as soon as the finger starts to pull, because they belong to the poster that
    // is leaving. At rest, settle picks a poster and so brings videos back.
    listPage.scroll.on('start', this, () => this.videos.show()).on('rest', this, () => this.settle())
    const width = this.notices.length * DOT
    pageList.width = pageListMask.width = width
    pageList.x = pageListMask.x = (board.width - width) / 2
    pageList.visible = pageListMask.visible = true
    pageList.onPointer(({ type }, index) => {
      if (type === 'click') this.goTo(index)
    })
  }

  /** The finger has left the posters: the nearest one moves into place. */
  private settle() {
    const { scroll, pitch } = this.listPage
    // Scrolled by 1.6 posters, the list goes on to place 2; by 1.4, back to 1. Less way is left
    // than in a full turn, so it takes 300 ms and not 500.
    this.goTo(Math.round(scroll.value / pitch), 300)
  }

  private leaf(step: 1 | -1) {
    const { length } = this.notices
    // Adding the length keeps the remainder from going negative: with three notices, one step left
    // of 0 is 2.
    this.goTo((this.current + step + length) % length)
  }

  private goTo(place: number, ms = 500) {
    // Set at once and not when the slide ends, so that quick taps add up.
    this.current = place
    // Showing nothing also stops the strip's timer, which would otherwise turn the old videos
    // during the slide.
    this.videos.show()
    this.listPage.tweenTo(place, ms, () => this.showNotice())
  }

  private showNotice() {
    // Starts with the first video of this notice, even if the child comes back to it. The current
    // place must lie within the list, so this is called only when there are notices.
    this.videos.show(this.notices[this.current].urls)
    this.pageList.array = this.notices.map((_, i) => ({ click: dot(i === this.current) }))
  }
}
