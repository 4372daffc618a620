import { EVENT_VIOCE_LIST } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { debug } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import type { ParamRespProto } from '../../../terrok/request/envelope'
import { isRefused, listOf, replyOf } from '../../answers'
import { ask } from '../../ask'
import { loading } from '../../loading'
import { CostsMore, HasIt, whyUnpaid } from '../../pay'
import { buy } from '../store/buy'
import { E_ITEM_TYPE, HAS_IT } from '../store/CSTORE'

/** A story of the pet's voice box. */
export interface Story {
  id: number
  itemName: string
  itemIconFileUrl?: string
  itemIconFile?: unknown
  rurireItemId: number
  voiceId?: number
  /** Whether the child owns it. */
  count: boolean
  /** Seconds. */
  voiceDuration?: number
  itemBuyPrice?: number
  sort?: number
  played?: number | boolean
}

export interface StoryType {
  name: string
  count: number
  subType: number
}

export interface StoryPlay {
  playId: number
  voiceUrl: string
}

/** The stories that the pet tells. Where a text is thrown, it is for the child. */
export class Stories {
  private mVioceList: Story[] = []
  private asked = 0

  getVioceList = (): readonly Story[] => this.mVioceList

  /**
   * Asks for a category's stories, 0 for all; `EVENT_VIOCE_LIST` tells when they are here. Answers false if they can't
   * be had.
   */
  reqVioceList = async (subType: number, isApply = false): Promise<boolean> => {
    const mine = ++this.asked
    this.mVioceList = []
    try {
      const body = { item_sub_type: subType, limit: 999 }
      const asking = ask.park<(Omit<Story, 'count'> & { count?: number })[] | null>('/app/story/list', body)
      const { respData } = await loading(asking, () => mine === this.asked)
      // Another category was chosen meanwhile.
      if (mine !== this.asked) return true
      if (!Array.isArray(respData)) throw new Error('故事没有列表')
      this.mVioceList = listOf(respData).map((row) => storyOf(row))
      EventNotice.instance().Emit(EVENT_VIOCE_LIST, isApply)
      return true
    } catch {
      if (mine !== this.asked) return true
      onShowTips('故事没找到稍后再试试吧')
      return false
    }
  }

  reqVioceType = () => loading(this.ask<StoryType[]>('/app/story/subtypes', {}, '获取音乐列表失败'))
  reqViocePlay = (id: number) => this.ask<StoryPlay>('/app/story/playStart', { id }, '故事播放失败', '故事还未购买')

  /** Tells how long a story was heard; nobody waits for it. */
  reqViocePlayEnd = async (playId: number, seconds: number) => {
    const body = { play_id: playId, time: Math.round(seconds) }
    await ask.park('/app/story/playEnd', body).then(
      () => debug('故事播放成功结束'),
      () => {},
    )
  }

  /** Buys one. If the child has it already, an earlier answer was lost: it can hear it now. `price` is what it has seen. */
  reqVioceBuy = async (rurireItemId: number, price?: number) => {
    const seen = price === undefined ? undefined : { price, type: E_ITEM_TYPE.MUSIC }
    try {
      await buy({ item_id: rurireItemId, count: 1, source: '星星购买音乐' }, seen)
    } catch (error) {
      if (error instanceof HasIt) return
      if (error instanceof CostsMore) throw error
      if (!isRefused(error)) throw whyUnpaid(error)
      const { code, msg } = replyOf(error)
      if (code !== HAS_IT) throw msg || '星星数量不足，快去赚取更多星星吧'
    }
  }

  private async ask<Data>(path: string, body: object, ifEmpty: string, ifFailed = ifEmpty) {
    const answer = await ask.park<Data | null>(path, body).catch(() => {
      throw ifFailed
    })
    if (!answer.respData) throw ifEmpty
    return answer as ParamRespProto<Data>
  }
}

const storyOf = ({ count = 0, ...row }: Omit<Story, 'count'> & { count?: number }): Story => ({
  id: row.id,
  itemName: row.itemName,
  itemIconFileUrl: row.itemIconFileUrl,
  itemIconFile: row.itemIconFile,
  rurireItemId: row.rurireItemId,
  voiceId: row.voiceId,
  count: count > 0,
  voiceDuration: row.voiceDuration,
  itemBuyPrice: row.itemBuyPrice,
  sort: row.sort,
  played: row.played,
})
