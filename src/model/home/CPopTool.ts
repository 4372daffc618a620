import { E_NEW_EVENT } from '../../common/events'
import { E_ACTIVITY_RUN_TYPE } from '../../common/home'
import { E_PAGE_TYPE } from '../../common/page_types'
import { POP_EVENT, POP_PRIORITY } from '../../common/pop_ups'
import { REQ_ACTIVITY_AD } from '../../common/request_paths'
import { E_LOCAL_DATA, E_NEW_LOCAL_DATA } from '../../common/storage_keys'
import { EventNotice } from '../../core/event/EventNotice'
import { PopManage } from '../../core/pop/PopManage'
import { ofChild } from '../../core/session/of_child'
import { ofDevice } from '../../core/session/of_device'
import { warn } from '../../core/tools/log'
import type { Node } from '../../engine/node'
import { ask } from '../ask'
import { NewMainModel } from '../new_main/NewMainModel'
import { openPage } from '../open_page'
import { newWish } from '../while_here'
import type { ActivityPop } from './home_records'
import { COpenPage } from './openers/COpenPage'

/**
 * Some pages announce an activity when they open. Each asks once in a run of the host app, the home each time, and no
 * activity is announced twice.
 */
export class CPopTool {
  private static one: CPopTool | undefined

  /** What was announced in this run of the host app, which keeps the list while the client restarts. */
  activityIDArr: ActivityPop['id'][] = []

  static instatnce(): CPopTool {
    return (CPopTool.one ??= new CPopTool())
  }

  /** For a page that has opened: `view` is its node, and once that is gone nothing is announced. */
  static reqActivityPop(page: E_PAGE_TYPE, view: Pick<Node, 'parent'>) {
    return CPopTool.instatnce().reqActivityPop(page, view)
  }

  static openActPop(pop: ActivityPop, page: E_PAGE_TYPE) {
    return CPopTool.instatnce().openActPop(pop, page)
  }

  async reqActivityPop(page: E_PAGE_TYPE, view: Pick<Node, 'parent'>) {
    const asked = `${E_NEW_LOCAL_DATA.ACTIVITY_REQ_PAGE}_${page}`
    if (await ofChild.run.read(asked)) return
    const isHome = page === E_PAGE_TYPE.HOME_PAGE
    const isWanted = newWish()
    try {
      const body = { pageKey: Number(page), type: 1 }
      const { respData } = await ask.lessons<{ pop?: ActivityPop | null }>(REQ_ACTIVITY_AD, body)
      // The page asks again when it opens the next time.
      if (!isHome && !isWanted()) return
      if (!isHome) ofChild.run.write(asked, true)
      const { pop } = respData
      if (!pop?.imgUrl) return
      this.activityIDArr = await readShown()
      if (view.parent) this.checkOpenAct(pop, page)
    } catch (error) {
      warn(`活动获取失败:${error}`)
    }
  }

  /** The home waits until it is the activity's turn; other pages announce it at once. */
  checkOpenAct(pop: ActivityPop, page: E_PAGE_TYPE) {
    this.emitActIcon(pop, page)
    if (!pop.showStatus) this.checkAgreeMent(pop)
    else if (page !== E_PAGE_TYPE.HOME_PAGE) this.openActPop(pop, page)
    else PopManage.instance().push(POP_EVENT.Activity, POP_PRIORITY.Activity, 1, [pop, page])
  }

  /** The home also has an icon for it. */
  emitActIcon(pop: ActivityPop, page: E_PAGE_TYPE) {
    if (page === E_PAGE_TYPE.HOME_PAGE) EventNotice.instance().Emit(E_NEW_EVENT.EVENT_SHOW_ACTIVITY_ICON, pop)
  }

  /** An activity may stand for the terms: whoever refused them is asked again. */
  async checkAgreeMent({ openType, openValue }: ActivityPop) {
    if (openType !== E_ACTIVITY_RUN_TYPE.H5 || openValue !== E_PAGE_TYPE.AGREEMENT_AUTHORIZE) return
    if (await ofDevice.disk.read(E_NEW_LOCAL_DATA.REFUSE_AGREEMENT))
      openPage('login_user_agreement', undefined, { comesByItself: true })
  }

  /** Announces it, unless that was done before. */
  async openActPop(pop: ActivityPop, page: E_PAGE_TYPE) {
    const isNew = !this.activityIDArr.includes(pop.id)
    // Kept at once: the next page may ask before this one stands.
    if (isNew) this.keepShown([...this.activityIDArr, pop.id])
    if (isNew && (await COpenPage.openActivityPop(pop, page))) return NewMainModel.getInstance().popShowRecord(pop)
    if (isNew) this.keepShown(this.activityIDArr.filter((id) => id !== pop.id))
    // Nothing stands that could close, and others may wait for that.
    EventNotice.instance().Emit(E_NEW_EVENT.EVENT_POP_CLOSE)
  }

  private keepShown(ids: ActivityPop['id'][]) {
    this.activityIDArr = ids
    ofChild.run.write(E_LOCAL_DATA.POP_ACTIVITY_ID_ARR, JSON.stringify(ids))
  }
}

async function readShown(): Promise<ActivityPop['id'][]> {
  const text = await ofChild.run.read<string>(E_LOCAL_DATA.POP_ACTIVITY_ID_ARR)
  try {
    const ids: unknown = JSON.parse(text || '[]')
    return Array.isArray(ids) ? ids : []
  } catch {
    return []
  }
}
