import { E_PAGE_TYPE } from '../../../common/page_types'
import { POP_EVENT, POP_PRIORITY } from '../../../common/pop_ups'
import { E_LOCAL_DATA } from '../../../common/storage_keys'
import { PopManage } from '../../../core/pop/PopManage'
import { ofDevice } from '../../../core/session/of_device'
import { atMost } from '../../../core/tools/at_most'
import { getIsAndroid } from '../../../core/tools/device'
import type { Node } from '../../../engine/node'
import { CPopTool } from '../../../model/home/CPopTool'
import { HomeControl } from '../../../model/home/HomeControl'
import { tellHost } from '../../../model/host_page'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { askGift, isUnpacking } from '../../../model/upgrade/memento'
import { whileHere } from '../../../model/while_here'
import { terrok } from '../../../terrok/terrok'

const KEY = E_LOCAL_DATA.ENTER_HOMEPAGE
/** To the host: the child is at home again. */
const BACK_TO_HOME = 'backToHomePage_action'
/** Ms for which the least important news wait for the others. */
const LONGEST_LOOK = 3000

/** What the home does once it knows its child: it tells the host, and looks what there is to announce. */
export class HomeEntry {
  /** The host hasn't heard of this home yet. */
  private mEnterHomepage = true

  /** The older home shows the gift itself, and looks for it in its own way. */
  constructor(private readonly lookForGift: () => Promise<void> = checkUpgradeGift) {}

  /** The child's information stands on the page. */
  enter(home: Node) {
    if (this.mEnterHomepage) this.queuePrizes(this.tellHost(home), this.lookForGift())
    HomeControl.instance().checkClassRemind()
  }

  /** The older home asks anew whenever it is seen again. */
  comeBack(home: Node) {
    CGameInfo.instance().updateEntryConfig()
    this.queuePrizes(CPopTool.reqActivityPop(E_PAGE_TYPE.HOME_PAGE, home))
  }

  /** The host hears of the first home of a run, and of the first after a sign-out. Android hears of the others, too. */
  private async tellHost(home: Node) {
    const stored = await home.still(ofDevice.run.read<{ bool?: unknown }>(KEY))
    if (stored?.bool !== false) {
      this.mEnterHomepage = false
      ofDevice.run.write(KEY, { bool: false })
      tellHost('enterHomePage_action')
    } else if (getIsAndroid()) terrok.sendMessageSyn({ messageName: BACK_TO_HOME, data: {} })
    await CPopTool.reqActivityPop(E_PAGE_TYPE.HOME_PAGE, home)
  }

  /** What the last lesson won in the playground is asked for when all else was announced, or takes too long. */
  private async queuePrizes(...others: Promise<unknown>[]) {
    await whileHere(atMost(LONGEST_LOOK, Promise.all(others)))
    PopManage.instance().push(POP_EVENT.Ticket, POP_PRIORITY.Ticket)
  }
}

/** A child who finished a stage of the course finds a gift, until it has seen what is in it. */
async function checkUpgradeGift() {
  const gift = await askGift().catch(() => undefined)
  if (!gift || !isNumeric(gift.upgradeRecordId) || !isNumeric(gift.rewardId)) return
  if (gift.status || (await whileHere(isUnpacking(gift))))
    PopManage.instance().push(POP_EVENT.UpgradeGift, POP_PRIORITY.UpgradeGift, 1, gift)
}

const isNumeric = (value: unknown) => value !== null && value !== '' && Number.isFinite(Number(value))
