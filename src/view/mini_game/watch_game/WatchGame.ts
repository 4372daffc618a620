import { clock } from '../../../clock/clock'
import {
  EVENT_QUIT_CURRENTGAME,
  EVENT_WATCH_GAME_ANI_COMPLETE,
  EVENT_WATCH_GAME_END,
  EVENT_WATCH_GAME_JUDGE,
  EVENT_WATCH_GAME_NEXT,
  EVENT_WATCH_GAME_SOUND,
  PK_SELT_YES,
} from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import type { Layout } from '../../../core/layout/layout'
import { Page } from '../../../core/layout/page'
import type { Node } from '../../../engine/node'
import { taps } from '../../../engine/pointer/taps'
import { sound } from '../../../engine/sound/sound'
import { LIVES, topicMax, VERDICT } from '../../../model/mini_game/watch_game/score'
import { guideFingerRuntime } from '../../../runtime/guideFingerRuntime'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'
import { E_PARAM_PASS_TYPE } from '../../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { fitWork } from './fit_work'
import { keepPictures } from './keep_pictures'

/** Nodes that the games share. */
export interface GameNodes {
  /** Everything on the page. */
  readonly all: Node
  /** What the child looks at and touches. */
  readonly work: Node
  readonly btnJudge?: Node
  /** Shows in the first topic what to do: it taps a place, or slides from one to another. */
  readonly guideFinger?: QoSkeleton | guideFingerRuntime
  /** Where it slides to. */
  readonly fingeTip?: Node
}

/** A figure's answer may never end, as its file may never come. After so many ms the play goes on. */
const LONGEST_ANSWER = 3000
/** Ms for which the finger rests where it has slid to. */
const FINGER_REST = 1000

/**
 * The base of a watch game's page. It shows four topics, one after the other, and takes the answers; the host above it
 * (`game_main`) has the clock, the lives and the score. The two only tell each other by events.
 *
 * A game says how it shows a topic (`showTopic`), what takes its answers (`setAnswering`), whether they are right
 * (`getAnwser`), and what follows (`playCorrectAni`, `mistakeAni`). Fields that a topic needs are set before the first:
 * in the constructor.
 */
export function WatchGame<F extends GameNodes>(layout: Layout<F>) {
  abstract class Game extends Page(layout as Layout<GameNodes>) {
    /** The topic on the stage, from 1. */
    protected currentLevel = 1
    /** Topics that were lost, by an answer or by time. */
    protected wrongCount = 0
    /** Ms that the finger takes to its target. */
    protected readonly fingerTime: number = 3000
    /** The child may answer. */
    protected isAnswering = false
    /** What follows an answer is still playing. */
    private isFeedback = false
    /** When the last verdict is gone. The next topic may come beneath it. */
    private judged = 0

    private readonly notices: Record<string, () => void> = {
      [EVENT_WATCH_GAME_NEXT]: () => this.nextLevel(false),
      [EVENT_WATCH_GAME_END]: this.endOnce,
      [PK_SELT_YES]: this.closeThis,
      [EVENT_QUIT_CURRENTGAME]: this.closeThis,
      [EVENT_WATCH_GAME_SOUND]: this.playSound,
    }

    constructor() {
      super()
      fitWork(this)
    }

    /** The tables of the four topics, where a game has some. */
    protected get topics(): readonly object[] {
      return []
    }
    /** What says the present topic's task. */
    protected abstract get voice(): string
    /** Puts a topic on the stage, as if nothing had been there before. */
    protected abstract showTopic(topic: number): void
    /** Lets the child answer, or no longer. */
    protected abstract setAnswering(on: boolean): void
    /** Whether what the child did is right. */
    protected abstract getAnwser(): boolean
    /** Both end in `answerAniFeedback`. */
    protected abstract playCorrectAni(): void
    protected abstract mistakeAni(): void
    /** Has the figures stand still. */
    protected stopFigures() {}

    override readonly ready = 'never'

    override setPageData(open: ParamRespOpenUI) {
      // After a restart of the client nobody knows what was being played.
      if (open.paramsPassType === E_PARAM_PASS_TYPE.RECOVER) return this.closeThis()
      this.initLevel()
      this.btnJudge?.on('click', this, this.btnJudegClick)
      this.playVoice()
      keepPictures(open, new Set(JSON.stringify(this.topics).match(/[^"]+\.(png|jpg)/g)))
      EventNotice.instance().AddNotices(this, this.notices)
    }

    override onPageClose() {
      clock.clearAll(this)
      this.closeGuideFinger()
      // Some have a sound that never ends, and the host may have left already.
      sound.stopEffects()
    }

    protected initLevel() {
      this.isFeedback = false
      this.closeAnswer()
      this.showTopic(this.currentLevel)
      this.begin()
    }

    /** It is the child's turn. */
    protected begin() {
      this.soundComplete()
      if (this.currentLevel === 1) this.initGuideFinger()
    }

    /** From here on the child may answer. */
    protected soundComplete() {
      if (this.btnJudge) this.btnJudge.visible = true
      this.btnJudge?.pause(Math.max(0, this.judged - clock.time))
      this.isAnswering = true
      this.setAnswering(true)
    }

    protected closeAnswer() {
      if (this.btnJudge) this.btnJudge.visible = false
      this.isAnswering = false
      this.setAnswering(false)
    }

    protected btnJudegClick() {
      this.judge(this.getAnwser())
    }

    /** The host hears first: it may end the play before the answer's feedback begins. */
    protected judge(isRight: boolean) {
      EventNotice.instance().Emit(EVENT_WATCH_GAME_JUDGE, [isRight])
      this.nextLevel(isRight)
    }

    /** The topic is over: by an answer, or because its time is up. */
    protected nextLevel(isRight: boolean) {
      this.isFeedback = true
      this.judged = clock.time + VERDICT
      this.closeAnswer()
      if (isRight) return this.playCorrectAni()
      this.wrongCount++
      this.mistakeAni()
    }

    /** The feedback has played: on to the next topic, if there is one. */
    protected answerAniFeedback() {
      if (!this.isFeedback) return
      this.isFeedback = false
      clock.clear(this, this.answerAniFeedback)
      if (this.currentLevel === topicMax || this.wrongCount === LIVES) return
      this.currentLevel++
      this.initLevel()
      // Whoever taps on where the button is has not seen the new one yet.
      taps.replaced()
      EventNotice.instance().Emit(EVENT_WATCH_GAME_ANI_COMPLETE)
    }

    /** The next topic follows after so many ms. */
    protected goOnAfter(ms: number) {
      clock.once(ms, this, this.answerAniFeedback)
    }

    /** All play a clip, and the next topic follows its end. */
    protected goOnAfterClip(clip: string, ...figures: QoSkeleton[]) {
      figures[0].addStopEvent(this, this.answerAniFeedback)
      for (const figure of figures) figure.play(clip)
      this.goOnAfter(LONGEST_ANSWER)
    }

    /** Says the task again, and nothing else. */
    protected playSound() {
      sound.stopEffects()
      this.playVoice()
    }

    protected playVoice() {
      sound.play(this.voice)
    }

    /** The host has ended the play: what is on the stage stays there. */
    protected gameEnd() {
      this.closeAnswer()
      this.stopFigures()
    }

    private endOnce() {
      EventNotice.instance().RemoveNotice(EVENT_WATCH_GAME_END, this, this.endOnce)
      this.gameEnd()
    }

    protected closeThis() {
      this.close()
    }

    // The hint

    protected initGuideFinger() {
      const { guideFinger } = this
      if (!guideFinger) return
      guideFinger.visible = true
      this.once('press', this, this.closeGuideFinger)
      if (guideFinger instanceof guideFingerRuntime) this.slideFinger(guideFinger)
    }

    /** The child has begun by itself: it needs no hint any more. */
    protected closeGuideFinger() {
      const { guideFinger } = this
      this.off('press', this, this.closeGuideFinger)
      if (guideFinger instanceof guideFingerRuntime) {
        guideFinger.closeSelf()
        // It has left the page, which would take it along at its end.
        guideFinger.destroy()
      } else guideFinger?.clear()
    }

    /** Where a finger slides to. */
    protected get fingerTarget(): Node | undefined {
      return this.fingeTip
    }

    private slideFinger(finger: guideFingerRuntime) {
      finger.setCurrentPos(finger)
      finger.setIsLoopGuidePos(true)
      finger.setIsLoop(true)
      finger.tweenToTarget(this.fingerTarget, this.fingerTime, this, () => {}, FINGER_REST)
    }
  }
  return Game as unknown as abstract new () => Game & F
}
