/*
 * Ends a visit to the pet's home by one of three ways out, and makes the home usable again if that
 * way is shut. leaveHome closes the page or swaps it for the request that park builds; once that
 * has worked, report sends how long the visit took and how far the pet had come. The nodes'
 * mouseEnabled doubles as a lock: while it is off, a second call returns at once.
 */
import { EVENT_DEST_UN_MAIN } from '../../../../common/events'
import { ENTER_TYPE } from '../../../../common/playground/playground'
import { CDataStatistics } from '../../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../../core/analytics/event_keys'
import { EventNotice } from '../../../../core/event/EventNotice'
import { closePage } from '../../../../core/layout/close_page'
import { CPlayerInfo } from '../../../../core/session/CPlayerInfo'
import { formatDate } from '../../../../core/tools/dates'
import { getNowTime } from '../../../../core/tools/now'
import type { Node } from '../../../../engine/node'
import { sound } from '../../../../engine/sound/sound'
import { stage } from '../../../../engine/stage'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import { openPlayGround } from '../../../../model/mini_game/openers/park'
import { exitQlSprite } from '../../../../model/mini_game/qlSprite/openers'
import { dayAt, sceneImages } from '../../../../model/mini_game/scenes'
import { switchPage } from '../../../../model/open_page'
import { pageRequest } from '../../../../model/pages/all'
import type { Origin } from '../../../../model/pages/mini_game/qlSprite'
import type { ParamRespOpenUI } from '../../../../terrok/ui/page_contract'
import { publicWnd } from '../care/publicWnd'
import { backToMall } from '../care/room/leave_room'

interface Leaving {
  open: ParamRespOpenUI
  origin: Origin | undefined
  /** When the visit began. */
  begun: number
  isWeak: boolean
  nodes: Node
  /** Puts the overlay back if the way out is shut. */
  attach(): void
}

/** Leaves the pet's home, and tells the server and the statistics that the visit has ended. */
export async function leaveHome(leaving: Leaving, to: 'beneath' | 'mall' | 'park') {
  const { open, nodes, isWeak } = leaving
  if (!nodes.mouseEnabled) return
  nodes.mouseEnabled = false
  // The mall can refuse, so it is asked before the cursor and the window are touched; a refusal
  // then has just the mouse to give back.
  if (to === 'mall' && !(await backToMall())) {
    nodes.mouseEnabled = true
    return
  }
  stage.pointer.setCursor('auto')
  publicWnd.instance().remove()
  let isOut: boolean
  if (to !== 'park') isOut = await closePage(open)
  else {
    sound.stopAll()
    // The page beneath opens the playground on slow devices: it sees to what that needs.
    if (isWeak) openPlayGround()
    // park() runs on the second path alone, so a slow device does not get its change of the enter
    // type here.
    isOut = isWeak ? await closePage(open) : await switchPage(open, park())
  }
  if (isOut) {
    report(leaving)
    exitQlSprite()
    if (to === 'park' && !isWeak) EventNotice.instance().Emit(EVENT_DEST_UN_MAIN)
  } else if (!nodes.destroyed) {
    // The window went before the outcome was known, so a page that still stands needs attach as
    // well as its mouse.
    nodes.mouseEnabled = true
    leaving.attach()
  }
}

/** The playground as it is at this hour, whatever the home showed. */
export function park() {
  // One value feeds both the parameters and the images, so the two agree even when the hour is
  // about to change.
  const day = dayAt(getNowTime())
  CGameInfo.instance().setEnterType(ENTER_TYPE.SPIRIT)
  return pageRequest('property', [day, false, null], { image: sceneImages(day) })
}

function report({ origin, begun, isWeak }: Leaving) {
  const { level, wisdom } = CGameInfo.instance().getQlInfo.getSpriteInfo() ?? {}
  const now = getNowTime().getTime()
  // Origin 2 switches the event key and also drops switchElf, which slow devices never send. The
  // stay is cut to whole seconds: 90,500 ms become 90.
  const isTask = origin === 2
  CDataStatistics.reqAddDoc({
    eventKey: isTask ? EVENT_KEY.ELF_VISITSEVA : EVENT_KEY.ELF_STUDENT,
    reqObj: {
      elflv: level,
      exp: wisdom,
      timeLong: Math.floor((now - begun) / 1000),
      come_date: formatDate(new Date(begun)),
      go_date: formatDate(new Date(now)),
      ...(!isTask && !isWeak && { switchElf: CPlayerInfo.instance().getSpriteHome() ? 1 : 0 }),
    },
  })
}
