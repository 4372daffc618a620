import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { ask } from '../ask'

/** Tells the service that the summary of a lesson was read; nobody waits for it. */
export function summaryRead(liveId: number) {
  const body = { userId: CPlayerInfo.instance().getPlayerInfo().id, liveId }
  for (const path of ['api_index.php/index/my/setReadSummary', 'api_index.php/student/live/setUserViewSummary'])
    ask.lessons(path, body).catch(() => {})
}
