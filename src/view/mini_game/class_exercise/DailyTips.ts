import { E_FLAG_SUBJECT } from '../../../common/playground/arena'
import { DAILY_STEP, STATUS } from '../../../common/playground/exercise'
import { SENSOR } from '../../../core/analytics/sensor'
import type { NodesOf } from '../../../core/layout/layout'
import { sound } from '../../../engine/sound/sound'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { isMarked, mark } from '../../../model/mini_game/marks'
import type { daily_map } from '../../../ui/mini_game/class_exercise/daily_map'

const { DAILY } = E_FLAG_SUBJECT
/** What the welcome's mark is about. */
const MAP = 'dailyMap'

const WELCOME = '小朋友, 点击这里开始冒险吧!'
const DONE = '小朋友,你真是太棒啦!你已经完成了这张地图所有的关卡!冒险还在继续哦,过段时间再来看看吧!'

type Nodes = Pick<NodesOf<typeof daily_map>, 'tipBox' | 'bogBg' | 'boxLab' | 'btnTipClose' | 'tipSk'>

/** What the child is told on its map: how to begin, and praise at the end. Once for each difficulty. */
export class DailyTips {
  private readonly model = CGameInfo.instance().dailyInfo
  /** What is noted when the child has read it. */
  private read = () => {}

  constructor(private readonly nodes: Nodes) {
    nodes.btnTipClose.on('click', this, this.close)
    nodes.bogBg.on('press', this, this.close)
  }

  /** Who speaks goes with the difficulty. */
  changeTipBoxSK(step: number) {
    const { tipSk } = this.nodes
    const isEasy = step === DAILY_STEP.NORMAL
    const url = `class_exercise/spine/${isEasy ? 'doni' : 'jingling'}.sk`
    if (tipSk.url !== url) tipSk.url = url
    tipSk.scale(isEasy ? 1 : 0.5)
    tipSk.play(isEasy ? 'idle' : 'spirit_idle_fly', true)
  }

  /** The first visit. */
  async welcome() {
    const flag = `firstShowTip${this.model.getMapProgress()?.step}`
    if (!(await this.nodes.tipBox.still(isMarked(flag, MAP, true)))) this.show(WELCOME, () => mark(flag, MAP, 'true'))
  }

  /** A result was seen: is that the end of the map? */
  async judgeShowTip() {
    const last = this.model.getMapProgressLevel().at(-1)
    if (last?.status !== STATUS.PASS) return
    const flag = `first_${last.step}_end`
    if (await this.nodes.tipBox.still(isMarked(flag, DAILY, true))) return
    this.show(DONE, () => mark(`first_${last.step}__end`, DAILY))
    mark(flag, DAILY, 'true')
    SENSOR.RURIRE.游乐园_每日一练_专题完成({})
  }

  private show(text: string, read: () => void) {
    const { tipBox, boxLab } = this.nodes
    this.read = read
    boxLab.text = text
    tipBox.visible = true
  }

  private close() {
    if (!this.nodes.tipBox.visible) return
    this.nodes.tipBox.visible = false
    sound.stopEffects()
    this.read()
  }
}
