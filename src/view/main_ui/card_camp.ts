import { card_camp as layout } from '../../ui/main_ui/card_camp'
import { fitLines } from '../fit_text'
import { Camp, type CampRecord } from './strip/Camp'
import { Card } from './strip/Card'

/** The review of a topic. */
export class card_camp extends Card(layout) {
  private readonly camp = new Camp(this)

  async setData(_where: number, record: CampRecord): Promise<this> {
    this.camp.show(record)
    this.ztName.text = record.subjectName ?? ''
    fitLines(this.ztName)
    return this
  }

  clearData() {
    this.camp.clear()
  }
}
