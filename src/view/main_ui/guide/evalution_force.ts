/*
 * Puts up a prompt, at a given spot if one is passed, and plays a sound. A click on its image asks
 * the server anew for the child's evaluation info. With info the page closes and hands the whole
 * reply to type_guide; an empty reply or a failed request leaves the page up and shows a tip to
 * try again.
 */
import { studentApi } from '../../../common/student_api'
import { Page } from '../../../core/layout/page'
import { error, log } from '../../../core/tools/log'
import { oneAtATime } from '../../../core/tools/one_at_a_time'
import { onShowTips } from '../../../core/tools/overlays'
import { sound } from '../../../engine/sound/sound'
import { fetchProto } from '../../../model/fetchProto'
import { loading } from '../../../model/loading'
import { openPage } from '../../../model/open_page'
import { newWish } from '../../../model/while_here'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { evalution_force as layout } from '../../../ui/main_ui/guide/evalution_force'

/** Leads to the grade evaluation; the child leaves it only that way. */
export class evalution_force extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { pos }: { pos?: { x: number; y: number } }) {
    if (pos) this.images.pos(pos.x, pos.y)
    this.imgPoint.motion = true
    this.imgClick.on('click', this, () => this.goToEva())
    sound.play('pages/main_ui/eva_force/s1.wav')
  }

  override onPageClose() {
    sound.stopAll()
  }

  private readonly goToEva = oneAtATime(async () => {
    const isWanted = newWish(this)
    try {
      const asking = fetchProto[studentApi.getUserGradeEvaInfo]<{ evaInfo?: object } | null>({}, { force: true })
      const { data } = await loading(asking)
      // The page may have gone while the request ran; a reply that comes after that opens nothing
      // and shows no tip.
      if (!isWanted()) return
      if (data?.evaInfo) {
        await this.close()
        openPage('type_guide', { data })
        // Without this return a success would fall through to the retry tip at the end.
        return
      }
      log('请求首页定测信为空')
    } catch (failure) {
      error(failure)
      log('请求首页定测信息失败')
    }
    onShowTips('请求失败，请重试')
  })
}
