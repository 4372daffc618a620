import { clock } from '../../../clock/clock'
import { chapterStatus } from '../../../common/playground/exercise'
import type { NodesOf } from '../../../core/layout/layout'
import { cutStr, getBLen } from '../../../core/tools/texts'
import type { List, ListCell } from '../../../engine/nodes/list'
import { stopTweens, tween } from '../../../engine/tween'
import { listOf } from '../../../model/answers'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { isNew } from '../../../model/mini_game/class_exercise/chapters'
import type { Chapter } from '../../../model/mini_game/class_exercise/records'
import { BAR } from '../../../ui/mini_game/class_exercise/plans'
import type { select_win } from '../../../ui/mini_game/class_exercise/select_win'

const { SHOW, LOCK, LASTONE, NOTSIGN } = chapterStatus

const art = (name: string) => `class_exercise/page/win/${name}.png`

/** Hearts of a whole map. */
const ALL = 24
const DONE = 2
/** After so many ms a new map lies open. */
const REVEAL = 2500

type Cards = NodesOf<typeof select_win>['cardList']
type Cell = Cards extends List<infer F> ? ListCell<F> : never

/** Cards of the maps: what they tell, how far the child is, and which are still closed. */
export class ChapterCards {
  /** The maps that show: the model may have those of another grade by now. */
  chapters: readonly Chapter[] = []
  /** Maps whose clouds are just clearing. */
  private revealed: readonly Chapter[] = []

  constructor(private readonly list: Cards) {
    list.onRender((cell, index) => this.cover(cell, index))
  }

  /** `isAni` has the clouds clear from maps that have opened. */
  show(mapCode: string, isAni = false, chapters = CGameInfo.instance().classInfo.getMapListData()) {
    const { textbookId } = CGameInfo.instance().classInfo.getMapProgress() ?? {}
    this.chapters = chapters
    const light = chapters.findLastIndex((chapter) => chapter.chapterStatus === SHOW)
    this.revealed = isAni ? chapters.filter((chapter) => isNew(chapter, mapCode)) : []
    this.list.array = chapters.map((chapter, i) => rowOf(chapter, i === light, chapter.textbookId === textbookId))
    clock.clear(this.list, this.plain)
    if (isAni) clock.once(REVEAL, this.list, this.plain)
  }

  /** Why a map can't be entered; nothing if it can. */
  refusal(index: number): { text: string; voice: string } | undefined {
    const chapter = this.chapters[index]
    if (chapter.chapterStatus === LOCK) return { text: '这场冒险还没开启哦！先去上课吧！', voice: 'goClass' }
    if (this.isCovered(chapter)) return { text: '这场冒险还没开启哦！过段时间再来吧！', voice: 'wait' }
  }

  private isCovered(chapter: Chapter) {
    return [LASTONE, NOTSIGN].includes(chapter.chapterStatus) || this.revealed.includes(chapter)
  }

  private readonly plain = () => this.show('', false, this.chapters)

  /** What isn't open yet sleeps under a cloud. */
  private cover({ cloudMask, sp }: Cell, index: number) {
    const chapter = this.chapters[index]
    if (!chapter) return
    stopTweens(cloudMask)
    cloudMask.alpha = 1
    cloudMask.visible = this.isCovered(chapter)
    if (!cloudMask.visible) return
    if (!this.revealed.includes(chapter)) return sp.play('play2', true)
    sp.addStopEvent(cloudMask, () => tween(cloudMask, { alpha: 0 }, 2000))
    sp.play('play')
  }
}

function rowOf(chapter: Chapter, isLit: boolean, isHere: boolean) {
  const { textbookName, storyName, storyIconUrl } = chapter
  const totalMark = chapter.totalMark || 0
  const point = listOf(chapter.point)
  const state = chapter.chapterStatus === LOCK ? '' : stateOf(chapter, isHere)
  const points = [0, 1, 2, 3].flatMap((i) => [
    [`icon${i + 1}`, { visible: !!point[i] }],
    [`l${i + 1}`, { text: pointText(point[i] || ''), visible: !!point[i] }],
  ])
  return {
    title: shortened(textbookName, 8),
    imgTitle: shortened(storyName, 7),
    imgTask: storyIconUrl ?? '',
    imgLock: { visible: chapter.chapterStatus === LOCK },
    boardLight: { visible: isLit },
    iconState: { skin: state && art(state), visible: !!state },
    ...Object.fromEntries(points),
    labProgress: `${totalMark}/${ALL}`,
    progress: { width: (BAR / ALL) * totalMark, visible: totalMark > 0 },
  }
}

function stateOf({ totalMark, status }: Chapter, isHere: boolean): string {
  if (isHere) return 'img_in'
  if (totalMark === ALL) return 'img_perfect'
  return totalMark && status === DONE ? 'img_icon_complete' : ''
}

/** Names of more characters than fit end with dots, which take the room of two. */
const shortened = (name: string | null | undefined, most: number) =>
  name && name.length > most ? `${name.slice(0, most - 1)}...` : (name ?? '')

/** The room of a text on a card: 15 Latin letters. */
function pointText(text: string): string {
  const cut = cutStr(text, 16)
  return getBLen(cut) <= 15 ? cut : `${cut.slice(0, 15)}...`
}
