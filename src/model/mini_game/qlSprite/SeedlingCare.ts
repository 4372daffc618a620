import { clock } from '../../../clock/clock'
import { EVENT_RECEIVE_BOX, EVENT_UPDATE_10SPRITE_DATA } from '../../../common/playground/game_events'
import * as path from '../../../common/playground/pet_paths'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { EventNotice } from '../../../core/event/EventNotice'
import { formatDate } from '../../../core/tools/dates'
import { getNowTime } from '../../../core/tools/now'
import type { ServerReply } from '../../../terrok/request/envelope'
import { replyOf } from '../../answers'
import { ask } from '../../ask'
import { type Price, pay, tellUnpaid } from '../../pay'
import { askPet, awaitPet, claimForPet } from './ask_pet'
import type { E_WEATHER_STATE, PropUse, Seedling, SeedlingLimit, SeedlingNeeds, SeedlingProp } from './records'

/** What the page shows is no longer true. */
const OUTDATED = 14230
/** No more boxes today. */
export const BOXES_USED_UP = 30030

/** Ms after which prices may have risen. */
const FRESH = 60_000

interface Garden {
  seedling?: Seedling
  levelLimit?: SeedlingLimit
  weather?: { weather: E_WEATHER_STATE } | null
}

/** The pet while it is a seedling, and what the child does for it. */
export class SeedlingCare {
  private garden: Garden = {}
  private price: SeedlingNeeds | undefined
  private pricedAt = 0
  private lastUse: ServerReply<PropUse> | undefined

  getSeedling = () => this.garden.seedling
  getOneLevelLimit = () => this.garden.levelLimit
  getWeather = () => this.garden.weather?.weather
  /** Stars for one use of each prop. */
  getPrice = () => this.price
  getQl10Info = () => this.lastUse

  /** Asks how it is; pages hear `EVENT_UPDATE_10SPRITE_DATA`. */
  reqIndex = async () => {
    this.take((await awaitPet<Garden>(path.INDEX)).respData)
    EventNotice.instance().Emit(EVENT_UPDATE_10SPRITE_DATA)
  }

  reqPropConf = async () => {
    this.price = (await awaitPet<{ price: SeedlingNeeds | null }>(path.PROP_CONG)).respData.price ?? undefined
    this.pricedAt = clock.at()
  }

  /** Gives it something for stars. */
  usingProp = async (prop: SeedlingProp) => {
    const need = ({ seedling }: Garden) => {
      if (!seedling) throw new Error('没有小苗信息')
      return seedling[prop]
    }
    let use: ServerReply<PropUse> | undefined
    let seen: Garden | undefined
    try {
      await pay({
        name: `care_${prop}`,
        order: prop,
        shown: need(this.garden),
        look: async () => {
          seen = (await ask.park<Garden>(path.INDEX)).respData
          return need(seen)
        },
        price: this.priceOf(prop),
        send: async () => {
          const { protoData, respData } = await ask.park<PropUse>(path.USER_PROP, { prop, time: now() })
          const { star, [prop]: value } = respData
          use = protoData
          seen = undefined
          const { seedling } = this.garden
          if (seedling) Object.assign(seedling, { star: star ?? seedling.star, [prop]: value ?? seedling[prop] })
        },
      })
      if (seen) this.take(seen)
      // Without its answer nobody knows whether it gave a box; all else shows.
      this.lastUse = use ?? { code: 200, data: this.garden.seedling }
    } catch (error) {
      tellUnpaid(error)
      if (replyOf(error).code === OUTDATED) this.reqIndex().catch(() => {})
      throw error
    }
  }

  /** Gives it its next level, and tells which. */
  upgrade = async (): Promise<number | undefined> => {
    const { level = 0 } = this.garden.seedling ?? {}
    const hasGrown = async () => ((await ask.park<Garden>(path.INDEX)).respData.seedling?.level ?? 0) > level
    const answer = await claimForPet<Garden>('/app/seedling/upgrade', { time: now() }, hasGrown)
    this.take((answer ?? (await askPet<Garden>(path.INDEX))).respData)
    return this.garden.seedling?.level
  }

  /**
   * Takes what is in a box. Pages hear `EVENT_RECEIVE_BOX` with the box and whether it is gone, or with `BOXES_USED_UP`.
   * What the server refuses can be tried again: only a box that was opened here is gone.
   */
  getBoxReward = async (boxId: number) => {
    const isOver = (error: unknown) => replyOf(error).code === BOXES_USED_UP
    try {
      await claimForPet('/app/seedling/getBoxReward', { box_id: boxId })
    } catch (error) {
      EventNotice.instance().Emit(EVENT_RECEIVE_BOX, [isOver(error) ? BOXES_USED_UP : boxId, false])
      throw error
    }
    const reqObj = { elflv: this.garden.seedling?.level }
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.BEAN_BOXCLAIM, reqObj })
    EventNotice.instance().Emit(EVENT_RECEIVE_BOX, [boxId, true])
  }

  /** Whoever helps on and on knows what it costs; later a price that has risen is shown first. */
  private priceOf(prop: SeedlingProp): Price | undefined {
    const seen = this.price?.[prop]
    if (seen === undefined || clock.since(this.pricedAt) < FRESH) return
    return { seen, now: () => this.reqPropConf().then(() => this.price?.[prop]) }
  }

  private take({ seedling, levelLimit, weather }: Garden) {
    if (!seedling) throw new Error('没有小苗信息')
    this.garden = { seedling, levelLimit, weather }
  }
}

const now = () => formatDate(getNowTime())
