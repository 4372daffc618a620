import type { Node } from '../../../engine/node'
import { sound } from '../../../engine/sound/sound'
import { tween } from '../../../engine/tween'
import { listOf } from '../../../model/answers'
import type { Answers, ExerciseEnd } from '../../../model/mini_game/class_exercise/records'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import type { Settled } from '../../../ui/mini_game/class_exercise/settlement'
import { StarFlight } from './StarFlight'
import { sweep } from './sweep'

const ALL = 3

/** Where the two kinds of exercises differ. */
interface Rules {
  /** The folder of its sounds. */
  sounds: string
  /** Pictures of a right and of a wrong answer. */
  marks: readonly [right: string, wrong: string]
  /** Where a button stands that is alone. */
  alone: number
  /** Old results, too, offer their wrong questions again: then "play again" stands here. */
  beside?: number
  leave: () => unknown
  /** Plays the level again. */
  replay: () => unknown
  /** Plays the wrong questions again; from 0. */
  redo: (wrong: number[]) => unknown
  /** Has a question explained; from 0. */
  explain: (index: number) => unknown
}

/** How a level was answered, the stars for it, and what the child can do now. */
export class Settlement {
  /** Answers that were right. */
  readonly right: number
  private readonly flight
  private readonly detail

  constructor(
    private readonly page: Settled,
    answers: Answers | null | undefined,
    private readonly rules: Rules,
  ) {
    this.detail = listOf(answers?.detail)
    this.right = this.detail.filter(({ answer }) => answer === 1).length
    this.flight = new StarFlight(page, `${rules.sounds}/getStar.wav`)
  }

  /** With the end of a play it celebrates; without, it shows what was answered some time ago. */
  show(open: ParamRespOpenUI, end: ExerciseEnd | undefined) {
    sound.play(`${this.rules.sounds}/${this.right ? 'winGame' : 'loseGame'}.wav`)
    this.initList()
    this.bind()
    const { btnContinue, btnRedo, btnrePlay, btnClose, aniBox } = this.page
    const canRedo = this.right < ALL && (!!end || !!this.rules.beside)
    const offered = [end ? btnContinue : btnrePlay, ...(canRedo ? [btnRedo] : [])]
    offered[0].x = canRedo ? (end ? btnContinue.x : this.rules.beside!) : this.rules.alone
    for (const button of [btnContinue, btnrePlay, btnRedo]) button.visible = false
    btnClose.visible = !end
    aniBox.visible = !!end?.star
    if (end?.star) this.flight.start(open, end.star, end.currStar ?? end.star, () => this.offer(offered, 400))
    else this.offer(offered, 0)
  }

  /** Questions that were answered wrongly, from 0. */
  get wrong(): number[] {
    return this.detail.flatMap(({ answer }, i) => (answer === 0 ? [i] : []))
  }

  private bind() {
    const { page, rules } = this
    const taps: [Node, () => unknown][] = [
      [page.btnContinue, rules.leave],
      [page.btnClose, rules.leave],
      [page.btnrePlay, rules.replay],
      [page.btnRedo, () => rules.redo(this.wrong)],
    ]
    for (const [button, act] of taps) button.on('click', this, () => act())
    page.list.onPointer(({ type }, index) => {
      if (type === 'click') rules.explain(index)
    })
  }

  private initList() {
    const [first] = this.wrong
    this.page.list.array = this.detail.map(({ answer, questionIndex }, i) => ({
      img: this.rules.marks[answer === 0 ? 1 : 0],
      topicNum: `${questionIndex}`,
      btnJiexi: { visible: i === first },
    }))
  }

  /** Shows the buttons; they take taps when they are all there. */
  private offer(buttons: Node[], ms: number) {
    for (const button of buttons) {
      button.visible = true
      button.mouseEnabled = false
      button.alpha = 0
      const fade = tween(button, { alpha: 1 }, ms, { done: () => (button.mouseEnabled = true) })
      if (!ms) fade.finish()
    }
    sweep(buttons[0])
  }
}
