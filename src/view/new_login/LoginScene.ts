import { clock } from '../../clock/clock'
import { E_IPAD_LEAVE_SCALE, E_IPAD_SCALE, E_IPAD_SHU_X } from '../../common/login'
import { AreaConfig } from '../../core/session/AreaConfig'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { getIsOther, getIsSmall } from '../../core/tools/device'
import { log } from '../../core/tools/log'
import { loader } from '../../engine/loader/loader'
import type { Node } from '../../engine/node'
import { Skeleton } from '../../engine/skeleton/skeleton'
import { Template } from '../../engine/skeleton/template'
import { stage } from '../../engine/stage'
import { tween } from '../../engine/tween'
import { keepFitting } from '../../runtime/keep_fitting'
import { E_PERFORMANCE } from '../../terrok/config/startup_info'

/** The page's places for the scene. */
interface Holders extends Node {
  readonly imgBg: Node & { skin: string }
  readonly boxBg: Node
  readonly sprInfo: Node
  readonly sprLeave: Node
  readonly imgInfoBg: Node & { skin: string }
}

interface Cues {
  /** The panel stands: the form can be shown on it. */
  panelStands(): void
  /** After a sign-in one of the figures has ended its round. */
  roundEnds(): void
  /** The last figure has left. */
  sceneEnds(): void
}

/** A figure's clips: how it comes, what it does meanwhile, how it goes. */
interface Figure {
  file: string
  holder: 'boxBg' | 'sprInfo' | 'sprLeave'
  zOrder: number
  come?: string
  idle?: string
  go?: string
  /** Runs for ever. */
  loop?: string
}

/** In the order in which they are fetched: the form waits for the panel. */
const FIGURES = {
  panel: { file: 'dl2', holder: 'sprInfo', zOrder: -1, come: 'ru', go: 'cu' },
  leave: { file: 'mh', holder: 'sprLeave', zOrder: -1, go: 'mh' },
  brand: { file: 'qlj', holder: 'sprInfo', zOrder: 4, come: 'ru', idle: 'xh', go: 'cu' },
  tree: { file: 'shu', holder: 'boxBg', zOrder: -1, loop: 'shu' },
  cloud: { file: 'yun', holder: 'boxBg', zOrder: -1, loop: 'yun' },
  balloon: { file: 'rqq', holder: 'boxBg', zOrder: -2, come: 'ru', idle: 'xh', go: 'cu' },
  bear: { file: 'rw', holder: 'boxBg', zOrder: 3, come: 'ru', idle: 'xh', go: 'cu' },
  rabbit: { file: 'tu43', holder: 'boxBg', zOrder: 4, come: 'tu43_in', idle: 'tu43_dj', go: 'tu43_out' },
} satisfies Record<string, Figure>
type Name = keyof typeof FIGURES

/** Slow devices show these alone, before a still picture. */
const FEW: Name[] = ['panel', 'leave', 'brand']
/** Those whose rounds are waited for after a sign-in. */
const COUNTED: Name[] = ['balloon', 'bear', 'rabbit']

/** Rows of a long phone, for which the small scene is drawn. */
const LOW = 887

/** Ms after which the scene begins: figures that are still on their way join it. */
const PATIENCE = 300
/** Ms after which the form shows, the figures leave, and the child is let in, whatever became of those who should act. */
const LONGEST = { panel: 700, round: 4000, exit: 2000 }

/** The figures around the login form: they come in, play, and see the child off. */
export class LoginScene {
  /** Rounds that ended since the sign-in; at 2 the scene leaves. */
  mAniPlayedNum = 0
  private mSuccLogin = false
  private readonly isRich: boolean
  private readonly figures = new Map<Name, Skeleton>()
  private readonly templates = new Map<Name, Template>()
  private isStarted = false
  private isLeaving = false
  private isRevealed = false
  private hasEnded = false

  constructor(
    private readonly page: Holders,
    private readonly cues: Cues,
  ) {
    const isLow = CPlayerInfo.instance().getMachinePerformance() === E_PERFORMANCE.E_LOW
    this.isRich = !isLow && !AreaConfig.instance().isAbroad
    if (!this.isRich) this.mAniPlayedNum = 2
    // The form hangs in the middle of what a higher screen has.
    page.imgInfoBg.y += deeper() / 2
    this.paint(`pages/main_ui/bg/${this.isRich ? 'img_login_bg' : 'bg_login_static'}${getIsOther() ? '' : '_ipad'}.jpg`)
    const names = this.isRich ? (Object.keys(FIGURES) as Name[]) : FEW
    const loads = names.map((name) => this.load(name))
    // A figure that can't come must not keep the others, or the form, away.
    Promise.all(loads).then(this.start)
    clock.once(PATIENCE, page, this.start)
    keepFitting(page, this.stretch)
  }

  /** Whether the figures are there, so that a sign-in can be seen off. */
  get isReady(): boolean {
    return this.isStarted
  }

  /** Back to play, after a sign-in that failed. */
  rest() {
    this.mSuccLogin = false
    for (const [name, { idle }] of this.each()) if (idle) this.play(name, idle)
  }

  /** After a sign-in the figures end their rounds and wait. */
  endRounds() {
    this.mSuccLogin = true
    clock.once(LONGEST.round, this.page, this.endWait)
  }

  /** All leave, and clouds cover the stage. */
  leave() {
    if (this.isLeaving) return
    this.isLeaving = true
    for (const [name, { go }] of this.each()) if (go) this.play(name, go)
    clock.once(LONGEST.exit, this.page, this.end)
  }

  /** Ends the templates; the figures end with the page. */
  destroy() {
    stage.off('resize', this.page, this.stretch)
    for (const template of this.templates.values()) template.destroy()
  }

  /** Puts a picture behind all, as soon as it is there: the one that came with the page stays until then. */
  private async paint(path: string) {
    if (await this.page.still(loader.load(path))) this.page.imgBg.skin = path
  }

  private async load(name: Name) {
    const template = new Template()
    this.templates.set(name, template)
    if (!(await template.load(`pages/new_login/spine/${FIGURES[name].file}.sk`))) log('error')
  }

  private readonly start = () => {
    if (this.isStarted || this.page.destroyed) return
    this.isStarted = true
    for (const [name, template] of this.templates) {
      const figure: Figure = FIGURES[name]
      const skeleton = new Skeleton(template)
      this.figures.set(name, skeleton)
      skeleton.zOrder = figure.zOrder
      this.place(name, skeleton)
      this.page[figure.holder].addChild(skeleton)
      skeleton.on('stopped', this.page, () => this.stopped(name))
      if (figure.loop) skeleton.play(figure.loop, true)
      else if (figure.come) this.play(name, figure.come)
    }
    clock.once(LONGEST.panel, this.page, this.reveal)
  }

  private stopped(name: Name) {
    const { idle }: Figure = FIGURES[name]
    if (name === 'panel') return this.reveal()
    if (this.isLeaving) {
      if (name === 'brand') this.end()
    } else if (this.mSuccLogin) {
      if (!COUNTED.includes(name)) return
      this.mAniPlayedNum++
      this.cues.roundEnds()
    } else if (idle) this.play(name, idle)
  }

  private readonly endWait = () => {
    if (!this.mSuccLogin || this.isLeaving) return
    this.mAniPlayedNum = 2
    this.cues.roundEnds()
  }

  private readonly end = () => {
    if (this.hasEnded) return
    this.hasEnded = true
    this.cues.sceneEnds()
  }

  private readonly reveal = () => {
    if (this.isRevealed || this.isLeaving) return
    this.isRevealed = true
    // Without its panel the form stands on a plain board; one that comes later would look out from behind it.
    if (!this.templates.get('panel')?.loaded) {
      this.page.imgInfoBg.skin = 'pages/main_ui/assets/img_bg_15.png'
      this.figures.get('panel')!.visible = false
    }
    this.cues.panelStands()
  }

  /** The brand and the panel have clips of their own for pads. */
  private play(name: Name, clip: string) {
    const isOwn = !getIsOther() && FIGURES[name].holder === 'sprInfo'
    this.figures.get(name)?.play(isOwn ? `${clip}2` : clip)
  }

  private each(): [Name, Figure][] {
    return [...this.figures.keys()].map((name) => [name, FIGURES[name]])
  }

  private place(name: Name, figure: Skeleton) {
    const isPad = !getIsOther()
    const isPhone = getIsSmall()
    const [x, y] = isPad ? [1024, 768] : [960, 500]
    const set = (atX: number, atY: number, scaleX = 1, scaleY = scaleX) => {
      figure.pos(atX, atY)
      figure.scale(scaleX, scaleY)
    }
    // How much taller the stage is than it was designed.
    const tall = stage.height / (y * 2)
    switch (name) {
      case 'leave':
        return isPad ? set(x, y * tall, E_IPAD_LEAVE_SCALE, E_IPAD_LEAVE_SCALE * tall) : set(x, y * tall, 1, tall)
      case 'tree':
        return isPad
          ? set(x + E_IPAD_SHU_X, y * tall - 50, E_IPAD_SCALE, E_IPAD_SCALE * tall)
          : set(x, y * tall - 50, 1, tall)
      case 'cloud':
        return isPad ? set(x, x - 100, 1, tall) : set(x - 50, y * tall - 100, 1, tall)
      case 'balloon':
        return set(x + 60, y + 60, isPad ? 1.2 : 1)
      case 'bear':
      case 'rabbit':
        return isPad ? set(x, y) : isPhone ? set(x - 150, y - 100 + deeper(), 0.8) : set(x, y, 0.8)
      case 'brand':
        if (isPad) return set(x, y)
        if (!isPhone) return set(x - 100, y - 25)
        set(x - 200, y + deeper() / 4, 1.2)
        return clock.onceTicks(50, figure, () => tween(figure, { x: x - 50 }, 600))
      case 'panel':
        if (isPad) return set(x - 82, y)
        if (!isPhone) return set(x - 100, y - 25)
        return set(1050 - 325.5, 317 + 110 + deeper() / 2, 1.38, 1.36)
    }
  }

  /** The far things follow the window's height. */
  private readonly stretch = () => {
    for (const name of ['tree', 'cloud'] as const) {
      const figure = this.figures.get(name)
      if (figure) this.place(name, figure)
    }
  }
}

/** How much lower the meadow lies than on a long phone. */
const deeper = () => (getIsSmall() ? Math.max(0, stage.height - LOW) : 0)
