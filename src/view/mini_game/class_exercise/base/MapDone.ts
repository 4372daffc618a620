import { E_FLAG_SUBJECT } from '../../../../common/playground/arena'
import { STATUS } from '../../../../common/playground/exercise'
import { SENSOR } from '../../../../core/analytics/sensor'
import type { NodesOf } from '../../../../core/layout/layout'
import { debug } from '../../../../core/tools/log'
import { sound } from '../../../../engine/sound/sound'
import { loading } from '../../../../model/loading'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import { areAllDone, isNew, isOneLocked, isOtherReady } from '../../../../model/mini_game/class_exercise/chapters'
import { enterMap } from '../../../../model/mini_game/class_exercise/enter_map'
import type { Chapter } from '../../../../model/mini_game/class_exercise/records'
import { isMarked, mark } from '../../../../model/mini_game/marks'
import type { ParamRespOpenUI } from '../../../../terrok/ui/page_contract'
import type { ClassMapLayout } from '../../../../ui/mini_game/class_exercise/class_map'

/** All eight levels: then the film at the map's end can be seen. */
const LEVELS = 8
/** `status` of a map that is passed. */
const PASSED = 2

const DONE = '小朋友,你真是太棒啦!你已经完成了这张地图所有的关卡!'

/** What the child is told when a map is done, by what comes next. */
const endings: {
  holds: (chapters: readonly Chapter[], mapCode: string | undefined) => boolean
  text: string
  voice: string
  status: string
}[] = [
  { holds: isOtherReady, text: DONE, voice: 'doAllGame', status: '冒险已解锁' },
  {
    holds: areAllDone,
    text: `${DONE}冒险还在继续哦,过段时间再来看看吧!`,
    voice: 'pleaseWait',
    status: '冒险未上架',
  },
  {
    holds: isOneLocked,
    text: `${DONE}冒险还在继续哦,下节课上完再来冒险吧!`,
    voice: 'doAllGoClass',
    status: '冒险未解锁',
  },
]

type Nodes = Pick<
  NodesOf<ClassMapLayout>,
  'tipBox' | 'bogBg' | 'boxLab' | 'btnPlayNext' | 'btnTipClose' | 'btnVideoXia' | 'btnVideoXiaBoard'
>

/** The end of a map: praise, once for each map, and the way to the next one. */
export class MapDone {
  private readonly model = CGameInfo.instance().classInfo

  constructor(
    private readonly nodes: Nodes,
    private readonly page: () => ParamRespOpenUI,
    /** Plays the map's music. */
    private readonly sing: () => unknown,
  ) {
    nodes.btnTipClose.on('click', this, this.close)
    nodes.btnPlayNext.on('click', this, this.goNextGame)
    nodes.bogBg.on('press', this, this.close)
  }

  /** The film at the end is there for whoever has passed everything. */
  showEndFilm() {
    const passed = this.model.getMapProgressLevel().filter(({ status }) => status === STATUS.PASS).length
    this.nodes.btnVideoXia.visible = this.nodes.btnVideoXiaBoard.visible = passed === LEVELS
  }

  /** A result was seen: praises the child if the map is done and it doesn't know yet. */
  async judgeShowTip() {
    this.showEndFilm()
    if (this.model.getMapProgress()?.status !== PASSED) return
    const isKnown = await this.nodes.tipBox.still(isMarked(this.flag, E_FLAG_SUBJECT.CLASS, true))
    if (!isKnown) this.changeTipBoxUi()
  }

  private get flag() {
    const { mapCode, step } = this.model.getMapProgress() ?? {}
    return `first_${mapCode}_${step}_end`
  }

  private async changeTipBoxUi() {
    const { tipBox, boxLab, btnPlayNext, btnTipClose } = this.nodes
    const { mapCode, step = 1 } = this.model.getMapProgress() ?? {}
    boxLab.text = DONE
    tipBox.visible = true
    btnPlayNext.visible = btnTipClose.visible = false
    try {
      await tipBox.still(loading(this.model.reqGetChapterListData(step)))
    } catch (error) {
      return debug(error)
    }
    if (!tipBox.visible) return
    const chapters = this.model.getMapListData()
    const ending = endings.find(({ holds }) => holds(chapters, mapCode))
    btnPlayNext.visible = btnTipClose.visible = ending === endings[0]
    if (ending) {
      boxLab.text = ending.text
      sound.stopAll()
      sound.play(`class_exercise/music/${ending.voice}.wav`)
    }
    const userId = `${CGameInfo.instance().getUserInfo()?.data?.id ?? 'undefine'}`
    SENSOR.RURIRE.游乐园_同步练习_专题完成({ userId, status: ending?.status ?? '', topic_grade: `S${step}` })
  }

  private close() {
    if (!this.nodes.tipBox.visible) return
    this.nodes.tipBox.visible = false
    sound.stopAll()
    this.sing()
    mark(this.flag, E_FLAG_SUBJECT.CLASS)
  }

  /** On to the first map that waits. */
  private goNextGame() {
    this.close()
    const { mapCode, step } = this.model.getMapProgress() ?? {}
    const next = this.model.getMapListData().find((chapter) => isNew(chapter, mapCode))
    if (next && step) enterMap({ from: this.page(), step, textbookId: next.textbookId })
  }
}
