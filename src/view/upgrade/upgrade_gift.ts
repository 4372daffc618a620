import { E_NEW_EVENT } from '../../common/events'
import { E_MODULE_CHARS } from '../../common/host_abilities'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { atMost } from '../../core/tools/at_most'
import { onShowTips } from '../../core/tools/overlays'
import { sound } from '../../engine/sound/sound'
import { isRefused, replyOf } from '../../model/answers'
import { claim, LONGEST_WAIT } from '../../model/claim'
import { COpenPage } from '../../model/home/openers/COpenPage'
import type { UpgradeGift } from '../../model/lesson/ProtoRequest'
import { loading } from '../../model/loading'
import type { Given } from '../../model/pages/all'
import { askBook, beginUnpacking, refuseUnpacking, type StageBook } from '../../model/upgrade/memento'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { upgrade_gift as layout } from '../../ui/upgrade/upgrade_gift'

const SONG = 'pages/upgrade/sound/gift.wav'

/** A present for a finished stage. A tap unpacks it; until that is done it covers the home. */
export class upgrade_gift extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { data }: Given<'upgrade_gift'>) {
    SENSOR.STUDENT.学生端_升阶礼包_首页礼包({ giftType: '未拆状态', click: '否', firstTime: '是' })
    // Other hosts may still say something themselves.
    if (CPlayerInfo.instance().getUpdateCheckNew(E_MODULE_CHARS.POP_FINISH_NOTICE, false)) sound.play(SONG)
    this.img_gift.once('click', this, async () => {
      const show = await unpack(data)
      if (await this.close()) show()
    })
  }

  override onPageClose() {
    sound.stop(SONG)
  }
}

/** Tells what to do once the present has gone. Without a book it comes again with the next home. */
async function unpack(gift: UpgradeGift | undefined): Promise<() => void> {
  if (!gift) return goOn
  beginUnpacking(gift)
  try {
    const book = await loading(
      atMost(
        LONGEST_WAIT,
        claim(() => askBook(gift)),
      ),
    )
    if (isBook(book)) return () => COpenPage.openUpgradeBookPop(book, true)
    if (book !== undefined) refuseUnpacking()
    return fail
  } catch (error) {
    if (isRefused(error)) refuseUnpacking()
    return () => fail(error)
  }
}

/** The service sends an empty list where it has nothing. */
const isBook = (book: StageBook | null | undefined): book is StageBook =>
  !!book && typeof book === 'object' && !Array.isArray(book)

/** What else wants to greet the child comes now. */
function fail(error?: unknown) {
  onShowTips((isRefused(error) && replyOf(error).msg) || '礼物还没有准备好，下次再来拆吧')
  goOn()
}

const goOn = () => EventNotice.instance().Emit(E_NEW_EVENT.EVENT_POP_CLOSE)
