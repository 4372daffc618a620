import { clock } from '../../../clock/clock'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import type { EVENT_KEY } from '../../../core/analytics/event_keys'
import type { Node } from '../../../engine/node'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'

type EventKey = (typeof EVENT_KEY)[keyof typeof EVENT_KEY]

/** Reports something about medals, with the pet's level. */
export function reportMedals(eventKey: EventKey, fields: object = {}) {
  const elflv = CGameInfo.instance().getQlInfo.getSpriteInfo()?.level ?? 0
  CDataStatistics.reqAddDoc({ eventKey, reqObj: { ...fields, elflv } })
}

/** Turns the rays behind something that was won. */
export function turnRays(light: Node) {
  clock.loop(100, light, () => {
    light.rotation += 10
  })
}
