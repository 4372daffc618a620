import { EVENT_INFORM_ACHIEVEMENT } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { debug } from '../../../core/tools/log'
import type { Node } from '../../../engine/node'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { openPage } from '../../../model/open_page'
import type { win_runTime } from '../../../runtime/win_runTime'
import { closer } from '../common_win/window'

// The gift for a finished stage: a wrapped box, what is in it, and where the parents find their part.

/** Has some nodes close a page of the gift; the map then tells what else the child has reached. */
export function closesGift(
  page: Node & { close(): Promise<boolean> },
  board: win_runTime,
  ...nodes: Node[]
): () => Promise<void> {
  const close = closer(page, board)
  const leave = async () => {
    if (!(await close())) return
    debug(`close ${page.name}`)
    EventNotice.instance().Emit(EVENT_INFORM_ACHIEVEMENT)
  }
  for (const node of nodes) node.on('click', board, leave)
  return leave
}

/** Shows what the child has reached with the stage; tells whether there was anything. `boo` leads on to the gift's contents. */
export async function tellOfStage(boo?: true): Promise<boolean> {
  const achievementData = CGameInfo.instance().achievement.getmStudentUpgradeAchievementMessageData()
  return achievementData.length > 0 && openPage('achievement_tip', { achievementData, ...(boo && { boo }) })
}
