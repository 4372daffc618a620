import { Page } from '../../core/layout/page'
import { card_camp as layout } from '../../ui/main_ui/card_camp'
import { fitLines } from '../fit_text'
import { Camp, type CampRecord } from './strip/Camp'

/** The review of a topic. */
export class card_camp extends Page(layout) {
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
