import { REQ_GET_STUDENT_CONTENT } from '../../../common/request_paths'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { ask } from '../../ask'
import { openHostPage } from '../../host_page'
import { loading } from '../../loading'
import { openPage, switchPage } from '../../open_page'
import { pageRequest, placeOf } from '../../pages/all'
import { newWish } from '../../while_here'
import { buy } from '../store/buy'

const userId = () => CPlayerInfo.instance().getUserId()

// Lessons and evaluations, as the playground's pages lead to them

/** Leaves the playground for the child's courses. */
export function openCouseList(data: { name?: string } | null, bRequest: boolean, couseType: number) {
  const image = ['pages/homepage/spine/biao.png']
  return switchPage(placeOf('property'), pageRequest('course_list_v2', [data, bRequest, couseType], { image }))
}

/** A chapter is locked; the note says why. */
export const openCommonPop = (title: string, note: string) => openPage('pop_lock', [title, note])

/** Asks whether an evaluation shall begin anew; `EVENT_CLOSE_CONFIRM` has the answer. */
export const openEvaTip = () => openPage('confirm_window', 1)

/** The report of an evaluation, whose record is told its category. */
export function lookRepostStep(data: { categoryId?: number }, categoryId: number) {
  data.categoryId = categoryId
  return openHostPage('open_evaluation_report', data)
}

/** Asks how an evaluation of Chinese went, and shows it. */
export async function getInterfaceData(evaId: number) {
  const proto = '/api_index.php/index/evaluation_center/getSubjectEvaluationDetail'
  const isWanted = newWish()
  const detail = await loading(ask.lessons<object>(proto, { userId: userId(), evaId })).catch(() => undefined)
  if (detail && isWanted()) viewResults(detail.respData, evaId)
}

export const viewResults = (data: object, evaId: number) =>
  openHostPage('open_chinese_evaluation_result', { ...data, evaId, categoryId: 2 })

/** How the child liked a lesson. */
export function openClassroomAppraise(subjectId: number, bEvaluate: boolean, type: number) {
  const params = { subjectId, isEvaluate: bEvaluate ? 1 : 0, type, couseType: type, classType: 1 }
  return openHostPage('open_classroomAppraise', params)
}

/** Has the next tap, wherever it is, raise an event: hints that float above a page close by it. */
export function showGlobalTouchLayer(eventCallBack: string, tag?: unknown) {
  if (!eventCallBack) return
  openPage('layer_top_touch', { eventCallBack, tag })
}

// Small requests that several pages share

export const getStudentContent = (title: string) => ask.lessons(REQ_GET_STUDENT_CONTENT, { title })
/** Whether the code that leads to a camp's teacher has changed. */
export const getQrCodeIsAlter = (campId: number) =>
  ask.lessons('api_index.php/student/subscribe/getQrCodeIsAlter', { campId })
export const getCheckUserShowRemind = (campId: number) =>
  ask.lessons('api_index.php/index/record/checkUserShowRemind', { campId })

/** The cards of the review camp, its rules, and the pieces that stars buy there. */
export const getCardList = () => loading(ask.lessons('api_index.php/index/review/adventureList', { userId: userId() }))
export const getRule = () => ask.park('app/Adventure/rule')

export async function reqOrderItemFromStar(count: number, type: number, id: number): Promise<number> {
  const { owned } = await buy({ item_id: type, count, source: '兑换碎片' })
  supplyEnoughFragments(id).catch(() => {})
  return owned
}

export async function supplyEnoughFragments(textbook_id: number) {
  await ask.park('app/adventure/supplyEnoughFragments', { textbook_id })
}

/** Keeps a mark for the child on the server. */
export async function setMarkFlag(name: string, value: unknown) {
  await ask.park('/app/settings/markFlag', { name, value })
}
