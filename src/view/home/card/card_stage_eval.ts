import { isEmptyObject } from '../../../common/convert'
import { HomeConst } from '../../../common/home'
import { Page } from '../../../core/layout/page'
import { omission } from '../../../core/tools/texts'
import { HomeControl } from '../../../model/home/HomeControl'
import type { HomeCard } from '../../../model/home/home_records'
import type { StageEvaluation } from '../../../model/home/openers/home_openers'
import { card_stage_eval as layout } from '../../../ui/home/card_stage_eval'
import { fitText } from '../../fit_text'
import { dress } from './parts/faces'

const { STR_GO_EAVL, STR_READ_REPORT, IMG_BTN_BG_GARY, IMG_BTN_BG_BLUE } = HomeConst
/** Width of the description, in Latin letters. */
const LINE = 45
/** The service's pictures are cut like those of lessons. */
const PICTURE = { width: 420, height: 240, y: 250 }

/** The evaluation of a stage, as the home's service has it. */
interface Stage extends StageEvaluation {
  /** 0 once it is done. */
  status?: number
  knowledgePoint?: string
  imgUrl?: string
}

/** The evaluation at the end of a stage, and then its report. */
export class card_stage_eval extends Page(layout) {
  private stage!: Stage

  /** The service may have the fields in the card's data or in the card itself. */
  initData(card: HomeCard<Stage>) {
    this.stage = isEmptyObject(card.cardData) ? (card as Stage) : card.cardData!
    const { name, knowledgePoint, status, imgUrl } = this.stage
    if (name) this.lab_name.text = name
    fitText(this.lab_name)
    if (knowledgePoint) this.lab_desc.text = omission(knowledgePoint, LINE)
    if (status) dress(this.btn_icon, this.lab_btn, IMG_BTN_BG_GARY, STR_GO_EAVL)
    else dress(this.btn_icon, this.lab_btn, IMG_BTN_BG_BLUE, STR_READ_REPORT)
    if (imgUrl) Object.assign(this.img_icon, { skin: imgUrl, ...PICTURE })
    this.img_btn.on('click', this, this.onClickBtn)
  }

  private onClickBtn() {
    const home = HomeControl.instance()
    if (this.stage.status) home.openStageEval(this.stage)
    else home.readStageEvalReport(this.stage)
  }
}
