import { ECHECK_STATUS, ELIVE_STATU } from '../../common/lessons/lessons'
import { studentApi } from '../../common/student_api'
import { ONE_DAY_TICK } from '../../common/time'
import { CTimeTool } from '../../core/tools/CTimeTool'
import { log, warn } from '../../core/tools/log'
import { getNowTime } from '../../core/tools/now'
import { onShowTips } from '../../core/tools/overlays'
import { fetchProto } from '../fetchProto'
import { getAbilityBycamp, loadAbility, reqLiveVideoType } from '../lesson/ability'
import { UIHelper } from '../lesson/UIHelper'
import type { LiveTask, TaskAnswer } from './home_records'

/** Has the host remind of the next live lesson, if it starts within a day and the child hasn't signed in or off. */
export async function remindOfClass(tasks: TaskAnswer | undefined) {
  const task = tasks?.data?.liveTask
  // Without a start there is nothing to wait for.
  if (!task?.startTime || task.status !== ELIVE_STATU.WAIT || task.checkStatus !== ECHECK_STATUS.UNDE) return
  const ms = getOffTime(task)
  if (ms <= ONE_DAY_TICK) await sendOffTime(ms, task)
}

/** Tells the service what the device can do in live lessons, if the host doesn't know it itself. */
export async function upLoadAbility() {
  if (!(await loadAbility()).isAssumed) return log('原生已有音视频能力集')
  await fetchProto[studentApi.reportUserCpb]({ cpb: 1 }, { force: true }).catch((error) => {
    warn(error)
    onShowTips('音视频类型上报失败')
  })
}

/** Ms until a lesson starts; less than 0 if it should have. */
const getOffTime = ({ startTime }: LiveTask) =>
  CTimeTool.createTimeFromLocalTime(startTime).getDate().getTime() - getNowTime().getTime()

/**
 * The host can't take the child into a lesson that the device isn't made for, so it isn't told of those. Nobody waits for
 * it: no ring shows.
 */
export async function sendOffTime(ms: number, task: LiveTask) {
  try {
    const [ability, needed] = await Promise.all([loadAbility(), reqLiveVideoType(task.liveId)])
    if (getAbilityBycamp(needed, ability)) UIHelper.sendNativeLiveTask(ms, task)
    else log('音视频能力不一致，不提醒上课')
  } catch (error) {
    warn(error)
  }
}
