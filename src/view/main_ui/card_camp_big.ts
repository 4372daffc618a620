import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { card_camp_big as layout } from '../../ui/main_ui/card_camp_big'
import { CAMP, Camp, type CampRecord } from './strip/Camp'
import { Card } from './strip/Card'

const LESSONS_FIRST = '完成该专题课程的学习, 便可参与本轮复习课!'
const SAYS = {
  [CAMP.LOCKED]: LESSONS_FIRST,
  [CAMP.MISSED]: LESSONS_FIRST,
  [CAMP.OPEN]: '新一轮复习课已开启, 赶紧来赢取奖励吧!',
  [CAMP.DONE]: '已完成复习, 参与专题探索试一试自己的复习成果吧!',
}

/** A review camp with its prize. Its lesson needs a newer host. */
export class card_camp_big extends Card(layout) {
  private readonly camp = new Camp(this, () => CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.NEW_REVIEW_CLASS))

  async setData(_where: number, record: CampRecord): Promise<this> {
    const { getScore = 0 } = record
    const subjectName = record.subjectName ?? ''
    this.txtDesc.text = SAYS[this.camp.show(record)]
    this.ztName.text = `《${subjectName.length > 6 ? `${subjectName.slice(0, 6)}...` : subjectName}》复习课`
    this.txtNum.text = `x${getScore}`
    return this
  }

  clearData() {
    this.camp.clear()
  }
}
