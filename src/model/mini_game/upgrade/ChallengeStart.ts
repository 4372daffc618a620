import { E_LOAD_PICKET_TYPE, E_RETURN_PICKET_TYPE, type PlayRecord } from '../../../common/playground/tickets'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { ofChild } from '../../../core/session/of_child'
import { onShowTipsBeside } from '../../../core/tools/overlays'
import { LONGEST_WAIT } from '../../claim'
import { openHostPage } from '../../host_page'
import { openPage } from '../../open_page'
import { CGameInfo } from '../CGameInfo'
import { forgetRecord } from '../pk_sudoku/Matches'
import type { Refund } from '../pk_sudoku/refund'
import { TicketGate } from '../pk_sudoku/TicketGate'
import type { ChallengeLevel, ChallengePlay, ChapterInfo } from './Challenge'

const { YOU } = E_LOAD_PICKET_TYPE
/** Run: what the host plays costs no ticket. It may begin the client anew meanwhile. */
const FREE = 'upgrade_free_play'

/** The way from a tap on a level of the challenge to its questions, which are a page of the host. */
export class ChallengeStart extends TicketGate<ChallengePlay> {
  protected override readonly kind = E_RETURN_PICKET_TYPE.YOU
  private level!: ChallengeLevel

  /** `isTipAgain` for the page above the map: what the child answers on the way is then meant for that one. */
  constructor(
    busy: (isBusy: boolean) => void,
    private readonly isTipAgain: boolean,
  ) {
    super(busy)
  }

  async start(level: ChallengeLevel) {
    if (this.isOn) return
    this.level = level
    await this.enter()
  }

  /** Plays what was answered wrongly once more; that costs nothing. */
  redo(level: ChallengeLevel, wrongIndex: number[], logId: unknown) {
    return this.waiting(async (isWanted) => {
      const { respData } = await begin(level, true)
      if (!isWanted()) return
      ofChild.run.write(FREE, true)
      await openHostPage('upgrade_challenge_wrong', { ...playOf(level, respData), wrongIndex, logId })
    })
  }

  protected override record() {
    return ofChild.disk.read<PlayRecord>(YOU, LONGEST_WAIT)
  }

  protected override offer(rpData: Refund) {
    return openPage('picket_return', { rpData, isTipAgain: this.isTipAgain })
  }

  protected override async sell() {
    if (await openPage('pk_conversion', { isOpGm: true, isTipAgain: this.isTipAgain }))
      onShowTipsBeside('PK挑战券不足!')
  }

  protected override begin(refund?: Refund) {
    return begin(this.level, false, refund)
  }

  protected override open(play: ChallengePlay) {
    ofChild.run.forget(FREE)
    return openHostPage('open_upgrade_challenge', { ...playOf(this.level, play), wrongIndex: [] })
  }
}

const begin = ({ test, level }: ChallengeLevel, redo: boolean, refund?: Refund) =>
  CGameInfo.instance().pk.reqUpgradeStartGame(
    test.id,
    test.gameUrl,
    level,
    redo,
    refund?.gameType,
    refund?.sourceType,
    refund?.sourceId,
  )

function playOf({ test, level }: ChallengeLevel, { playId, chapterInfo }: ChallengePlay) {
  const chapter = chapterInfo?.list?.[0]
  return {
    playId,
    testId: test.id,
    testSort: level,
    gameUrl: chapter?.gameCompleteUrl,
    testName: test.testName,
    courseConfig: courseConfigOf(chapterInfo ?? {}),
    courseKey: chapter?.gameUrl,
  }
}

/** The host's page reads versions and settings side by side, for lessons that are live and for recorded ones. */
export function courseConfigOf({ publicConfig = {}, list }: ChapterInfo) {
  const { liveVersion, recordVersion, liveChapterConfig, recordChapterConfig } = publicConfig
  const own = list?.[0]?.courseConfig
  return {
    liveChapterConfig: {
      version: liveVersion,
      publicConfig: { ...liveChapterConfig },
      thisConfig: own?.liveChapterConfig?.thisConfig,
    },
    recordChapterConfig: {
      version: recordVersion,
      publicConfig: { ...recordChapterConfig },
      thisConfig: own?.recordChapterConfig?.thisConfig,
    },
  }
}

/** The level has ended: its ticket was used, if it cost one. */
export async function forgetPlay() {
  if (!(await ofChild.run.read(FREE))) forgetRecord(YOU)
}

/** Device: what the map hands to the page with a level's answers. */
export const answerKey = () => `upgrade_answer_detail${CPlayerInfo.instance().getUserId()}`
