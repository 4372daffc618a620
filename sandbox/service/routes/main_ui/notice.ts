/*
 * Serves the parents' messages and the purchase reminders. Two sets of message routes work on the
 * same notices of a child, so a message read or deleted through one is changed for the other as
 * well; they differ in the names of their fields. Reminders are a separate list, which is edited
 * in place.
 */
import { type Ask, ok, routes } from '../../route'
import { dropNotice, pageOf, readNotices, reminders, unreadOf } from '../../state/main_ui/notice'

/**
 * Taken from pageOf's own second parameter, so the request's type follows the state code when that
 * changes.
 */
type Listing = Parameters<typeof pageOf>[1]

/** The parents' messages. Old hosts have them from another back end than new ones. */
export default routes({
  'api_index.php/student/message/unreadNum': ({ child }) => ok(unreadOf(child)),
  'api_index.php/student/message/commonList': ({ child, body }: Ask<Listing>) => {
    // These routes give the count as totalRecord, the olStudentNews ones as currentRecord.
    const { total, ...page } = pageOf(child, body)
    return ok({ ...page, totalRecord: total })
  },
  'api_index.php/student/message/handler': ({
    child,
    body: { action, messageId, templateType },
  }: Ask<{ action: number; messageId: number; templateType: number }>) => {
    // Action 3 deletes one message and action 1 marks one as read; another action marks by
    // templateType instead.
    if (action === 3) dropNotice(child, messageId)
    else readNotices(child, action === 1 ? { id: messageId } : { templateType })
    return ok()
  },

  'api/aic-student/olStudentNews/total': ({ child }) => ok(unreadOf(child)),
  'api/aic-student/olStudentNews/list': ({ child, body }: Ask<Listing>) => {
    // The same page as in commonList, with the count under the other name.
    const { total, ...page } = pageOf(child, body)
    return ok({ ...page, currentRecord: total })
  },
  'api/aic-student/olStudentNews/read': ({ child, body }: Ask<{ newsId: number }>) => {
    readNotices(child, { id: body.newsId })
    return ok()
  },
  'api/aic-student/olStudentNews/readAll': ({ child }) => {
    // Neither an id nor a template type is given, so nothing narrows down which notices are meant.
    readNotices(child, {})
    return ok()
  },
  'api/aic-student/olStudentNews/delete': ({ child, body }: Ask<{ newsId: number }>) => {
    dropNotice(child, body.newsId)
    return ok()
  },

  'route_student/app_purchase/getNotice': ({ child }) => ok({ list: reminders(child) }),
  'route_student/app_purchase/updateNotice': ({ child, body }: Ask<{ action: number; ids: number[] }>) => {
    // The changes below are made on this very array and its notices; they last because reminders
    // hands out the stored list.
    const all = reminders(child)
    // Action 2 means all reminders and is tested first, so ids isn't looked at then.
    const isMeant = ({ id }: { id: number }) => body.action === 2 || body.ids.includes(id)
    // The notices to keep are worked out before splice runs, as they are its arguments; the array
    // is then emptied and refilled. Assigning a new array to the variable would leave the stored
    // list as it was.
    if (body.action === 3) all.splice(0, Number.POSITIVE_INFINITY, ...all.filter((notice) => !isMeant(notice)))
    else for (const notice of all.filter(isMeant)) notice.noticeStatus = 1
    return ok()
  },
})
