/*
 * Shows the ranking by credit, the child's own place and the day on which counting stops. Two
 * requests run side by side after opening: load fills the rows and the child's line, showTime
 * writes the text about the deadline. Neither waits for the other, and a failure of one leaves the
 * other's part alone. The child's entry is kept, as the reward page is handed it.
 */
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { Page } from '../../../core/layout/page'
import { CTimeTool } from '../../../core/tools/CTimeTool'
import { debug, log } from '../../../core/tools/log'
import { listOf } from '../../../model/answers'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import type { MyRank, RankEntry } from '../../../model/mini_game/pk_sudoku/rankings'
import { badgeOf, dateText, isBest } from '../../../model/mini_game/upgrade/badges'
import { openPage } from '../../../model/open_page'
import { upgrade_list as layout } from '../../../ui/mini_game/upgrade/upgrade_list'
import { closer, darken } from '../common_win/window'

/**
 * The longest name shown whole, in characters.
 */
const ROOM = 6
/**
 * How much of a longer name is kept before the dots.
 */
const SHORT = 4

/** Who has the most credit in the challenge, and where the child stands. */
export class upgrade_list extends Page(layout) {
  override readonly ready = 'never'
  /**
   * Undefined until load has its answer; the reward button passes on what is here once the page
   * has closed.
   */
  private my: Partial<MyRank> | null | undefined

  override setPageData() {
    const { pk } = CGameInfo.instance()
    const close = closer(this, this.board, this.bg)
    for (const node of [this.btnClose, this.bg]) node.on('click', this, close)
    this.btnHelp.on('click', this, () =>
      openPage('upgrade_rule', pk.getmUpgradeActivityData()?.activity?.bannerFilesUrls?.[0]),
    )
    this.btnReward.on('click', this, async () => {
      // The reward page opens after this one has closed, and not at all if closing reports false.
      if (await close()) openPage('upgrade_reward', { my: this.my })
    })
    darken(this.bg)
    this.load()
    this.showTime()
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.OPENRANKING })
  }

  /**
   * A failed request is treated like a ranking without entries: the list is hidden, the sign for
   * no data appears and the child's line is emptied.
   */
  private async load() {
    const answer = await this.still(CGameInfo.instance().pk.reqUpgradeRank()).catch(debug)
    if (!answer) log('请求排行榜接口失败')
    const { top, my } = answer?.respData ?? {}
    this.my = my
    const rows = listOf(top).map(rowOf)
    this.list.visible = rows.length > 0
    this.wushuju.visible = !rows.length
    this.list.array = rows
    this.showMine(my)
  }

  /**
   * The defaults turn a missing value into null, so missing and null look the same. A credit of 0
   * is a real value: it is shown as "0" with its icon, and the sign for no score stays hidden.
   */
  private showMine(my: Partial<MyRank> | null | undefined) {
    const { rank = null, credit = null } = my ?? {}
    this.rankFc.text = `${rank ?? ''}`
    this.myNoneRank.visible = rank === null
    this.scoreFc.text = `${credit ?? ''}`
    this.momeyIcon.visible = credit !== null
    this.myNoneScore.visible = credit === null
    this.myIcon.skin = badgeOf(credit)
  }

  /** Until when credit counts. */
  private async showTime() {
    const answer = await this.still(CGameInfo.instance().pk.reqUpgradeData()).catch(debug)
    const { activity, apply } = answer?.respData ?? {}
    const [start] = (apply?.activityTime ?? []) as number[]
    if (activity?.endAt && activity.playEndTime) {
      // Relies on the first ten characters being year, month and day joined by hyphens; what
      // follows, such as the time, is cut off.
      const [year, month, day] = CTimeTool.ownTime(activity.playEndTime).slice(0, 10).split('-')
      this.timeLab.text = `将在${year}年${month}月${day}日停止计分,根据最终积分结算并发放奖励.`
    } else this.timeLab.text = start ? `(报名开始时间:${dateText(start)})` : ''
  }
}

/**
 * Names of up to 6 characters stay whole; one of 7, such as "abcdefg", becomes "abcd...". An empty
 * or missing name is shown as "-".
 */
function rowOf({ user, credit, rank }: RankEntry) {
  const name = user?.name || '-'
  return {
    name: name.length > ROOM ? `${name.slice(0, SHORT)}...` : name,
    icon: badgeOf(credit),
    score: `${credit}`,
    rank: `${rank}`,
    sk: { visible: isBest(credit) },
  }
}
