import { clock } from '../../../clock/clock'
import { EENTRANCE_TYPE } from '../../../common/lessons/lessons'
import type { Node } from '../../../engine/node'
import type { FontClip } from '../../../engine/nodes/font_clip'
import { chain, stopTweens, tween } from '../../../engine/tween'
import { hostVisits } from '../../../model/host_page'
import { type CardRecord, keepCard, readCard } from '../../../model/record/card_record'
import type { OpenedCamp } from '../../../model/record/OpenedCamp'
import type { ChapterRow } from './ChapterRow'
import type { CampNodes } from './parts'

/** For each part of a chapter, and for all of them. */
const PART = 3
const ALL = 9

const LONGEST = 6000
const HOLD = 2000
const FADE = 1000
const STEP = 90
const PULSE = 100
const BURST = 'zeng3'

/** What the host says with the stars. */
export interface StarNews {
  index?: number
  starNum?: number
  starNumber?: number
}

/** Counts the stars that the child brings back from a lesson. Meanwhile the page takes no taps. */
export class StarReward {
  /** The visit to the host from which stars came that still wait for the latest data. */
  private waitsSince: number | undefined
  private mBplayStarAni = false
  private mSelectData: StarNews | undefined
  /** All lessons are studied; the note about it waits for the stars. */
  private isEndReport = false

  constructor(
    private readonly page: CampNodes,
    private readonly camp: OpenedCamp,
    private readonly row: ChapterRow,
  ) {}

  /** Some wait. Once the child has left for another lesson they would be taken for that one's. */
  private get mBNeedplayStarAni(): boolean {
    return this.waitsSince === hostVisits.count
  }

  /** New stars are here that weren't counted yet. */
  get isPending(): boolean {
    return this.mBNeedplayStarAni || this.mBplayStarAni
  }

  /** The host has stars for the child. */
  announce(news: StarNews | undefined) {
    this.mSelectData = news && { ...news, starNumber: news.starNum ?? news.starNumber }
    this.waitsSince = hostVisits.count
    this.hold()
  }

  /** All lessons are studied. The child hears of it at once, or after the stars, whichever the host speaks of first. */
  tellEnd() {
    if (this.page.mouseEnabled) this.page.boxEndReport.visible = true
    else this.isEndReport = true
  }

  /** Called when the page shows the latest. */
  async playStarAni() {
    if (!this.mBNeedplayStarAni || this.mBplayStarAni) return
    this.waitsSince = undefined
    const { shown } = this.camp
    if (!shown) return this.end()
    this.mBplayStarAni = true
    const stored = await this.page.still(readCard(shown.campId))
    const isForParents = this.camp.entrance === EENTRANCE_TYPE.PARENTS
    const { index, starNumber } = (isForParents && this.mSelectData) || {}
    // Nobody was away, or the host says it twice: there is nothing to count, and a later reward plays all the same.
    if (!stored || (stored.isCounted && starNumber === undefined)) return this.end()
    const away = { ...stored, index: index ?? stored.index, starNumber: starNumber ?? stored.starNumber }
    this.say(tipFor(away, isForParents), () => this.burst(away))
  }

  private say(text: string, then: () => void) {
    const { tipBox, jlLab } = this.page
    this.hold()
    jlLab.text = text
    tipBox.alpha = 1
    tipBox.visible = true
    const done = () => {
      tipBox.visible = false
      tipBox.alpha = 1
      then()
    }
    tween(tipBox, { alpha: 0 }, FADE, { delay: HOLD, done })
  }

  private burst(away: CardRecord) {
    const cell = this.row.goTo(away.index)
    const chapter = this.camp.chapters[away.index]
    if (!cell || !chapter) return this.end()
    // The latest data may have shown the new stars already: what the child has seen isn't taken back.
    const from = Math.max(away.starNumber, chapter.getStarNum ?? 0)
    const target = Math.max(from, Math.min(away.starNumber + PART, ALL))
    const finish = () => {
      chapter.getStarNum = target
      // A later look at the camp begins with them.
      keepCard(this.camp.shown!.campId, { ...away, starNumber: target, isCounted: true })
      this.end()
    }
    const clip = cell.childByName<FontClip>('clip')!
    clip.visible = cell.starCount.visible = true
    clip.value = from
    for (const figure of [cell.downSke, cell.upSke]) {
      figure.visible = true
      figure.play(BURST)
    }
    countUp(clip, cell.starCount, from, target)
    if (cell.downSke.getSke()) cell.downSke.addStopEvent(cell.downSke, finish)
    else finish()
  }

  /** Whatever becomes of answers and figures, the child can go on some time. */
  private hold() {
    const { page } = this
    page.mouseEnabled = false
    this.isEndReport ||= page.boxEndReport.visible
    page.boxEndReport.visible = false
    clock.once(LONGEST, page.tipBox, this.end)
  }

  private readonly end = () => {
    clock.clear(this.page.tipBox, this.end)
    this.mBplayStarAni = false
    this.page.mouseEnabled = true
    if (this.isEndReport) this.page.boxEndReport.visible = true
    this.isEndReport = false
  }
}

function tipFor({ sign }: CardRecord, isForParents: boolean): string {
  const what = isForParents ? '课程观看' : sign === 'yx' ? '课前预习' : '内容巩固'
  return `${what}完成啦，获得3颗星星奖励`
}

/** One more at each swing of the number, while the star behind it beats. */
function countUp(clip: FontClip, starCount: Node, from: number, target: number) {
  if (from >= target) return
  const star = starCount.scaleX
  chain(
    starCount,
    [
      [{ scaleX: star * 1.1, scaleY: star * 1.1 }, PULSE],
      [{ scaleX: star, scaleY: star }, PULSE],
    ],
    true,
  )
  const next = (count: number) => {
    clip.value = count
    if (count === target) {
      stopTweens(starCount)
      starCount.scale(star, star)
      return
    }
    const back = () => tween(clip, { scaleX: 1, scaleY: 1 }, STEP, { done: () => next(count + 1) })
    tween(clip, { scaleX: 1.3, scaleY: 1.3 }, STEP, { done: back })
  }
  next(from + 1)
}
