import { E_CLASS_EVENT, E_DAILY_EVENT, rewardType } from '../../../common/playground/exercise'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { debug } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import { listOf, replyOf } from '../../../model/answers'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import type { Given } from '../../../model/pages/all'
import { E_PARAM_PASS_TYPE } from '../../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { reward_win as layout } from '../../../ui/mini_game/class_exercise/reward_win'

/** Most rewards that stand in one row; more have two. */
const ROW = 4
/** From one to the next, and what lies between them. */
const PITCH = 280
const SPACE = 20

type Params = Given<'reward_win'>

/** Opens a box on a map, and shows what was in it. */
export class reward_win extends Page(layout) {
  override readonly ready = 'later'

  override setPageData(open: ParamRespOpenUI, params: Given<'reward_win'>) {
    // It was opened before the restart, and the map knows.
    if (open.paramsPassType === E_PARAM_PASS_TYPE.RECOVER) return void this.close()
    const key = (params.tid && params.cid) || params.level!
    this.boxSK.play('idle2')
    for (const button of [this.btnBack, this.btnTake]) button.on('click', this, () => this.leave(key))
    this.reqReward(params, key)
    open.pagePrepared()
  }

  private async reqReward({ rewardType: kind, ...of }: Params, key: number) {
    const { classInfo, dailyInfo } = CGameInfo.instance()
    const isDaily = kind === rewardType.daily
    const box = isDaily ? dailyInfo.reqGetRewardBox(of.step!, of.level!) : classInfo.reqGetRewardBox(of.tid!, of.cid!)
    try {
      // If the window has closed, the next tap on the box shows it.
      const answer = await this.still(loading(box))
      for (const model of [classInfo, dailyInfo]) model.boxSeen(box)
      if (answer) return this.initUI(listOf(answer.respData?.rewards))
      // Nobody knows what it was, but the child has it.
      onShowTips('宝箱里的奖励已经收下啦', true)
    } catch (error) {
      // Nobody answered, if there is no word about it.
      onShowTips(replyOf(error).msg || '您的网络好像有问题')
    }
    this.leave(key)
  }

  private initUI(rewards: { name: string; count: number; iconFileUrl: string }[]) {
    if (!rewards.length) {
      debug('宝箱配置错误!')
      return onShowTips('宝箱配置错误!')
    }
    this.fitList(rewards.length)
    this.rewardList.array = rewards.map(({ name, count, iconFileUrl }) => ({
      lab: `${name}×${count}`,
      item: iconFileUrl,
    }))
    this.rewardBox.visible = true
  }

  /** In the middle, and all above the button: more than three are smaller. */
  private fitList(count: number) {
    const { rewardList: list, rewardBox } = this
    const scale = count > ROW ? 0.58 : count === ROW ? 0.7 : 1
    list.scale(scale)
    list.repeatX = count > ROW ? Math.ceil(count / 2) : count
    list.pos((rewardBox.width - (list.repeatX * PITCH - SPACE) * scale) / 2, count > ROW ? 14 : 46)
  }

  /** Whatever became of the box: the map looks at it anew. */
  private async leave(key: number) {
    if (!(await this.close())) return
    for (const event of [E_CLASS_EVENT.EVENT_UPDATE_MAP, E_DAILY_EVENT.EVENT_UPDATEMAP])
      EventNotice.instance().Emit(event, [key])
  }
}
