import type { Layout } from '../../../core/layout/layout'
import type { Node } from '../../../engine/node'
import type { FigureTopic } from '../../../model/mini_game/watch_game/topics/choices'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'
import { ChoiceGame, type ChoiceNodes } from './ChoiceGame'

export interface FigureNodes extends ChoiceNodes {
  /** Holds the figure. */
  readonly topicAniBox: Node
  /** What the figure thinks of, in its cloud. */
  readonly cloud?: CZinnyImage
  readonly item?: CZinnyImage
}

/** A choice game with another figure in each topic, which plays a clip after a right answer and another after a wrong one. */
export function FigureGame<F extends FigureNodes>(layout: Layout<F>, right: string, wrong: string) {
  abstract class Game extends ChoiceGame(layout as Layout<FigureNodes>) {
    protected abstract override get topics(): readonly FigureTopic[]

    private get figure() {
      return this.topicAniBox.children[0] as QoSkeleton
    }

    protected override showTopic(topic: number) {
      const { topicShowItem, topicAniUrl, scale, ...choices } = this.topics[topic - 1]
      this.offer(choices)
      if (this.item && topicShowItem) this.item.skin = topicShowItem
      if (this.cloud) this.cloud.visible = true
      const { figure } = this
      figure.url = topicAniUrl
      figure.scale(scale, scale)
      figure.play('daiji', true)
    }

    protected override playCorrectAni() {
      this.react(right)
    }

    protected override mistakeAni() {
      this.react(wrong)
    }

    protected override stopFigures() {
      this.figure.stop()
    }

    private react(clip: string) {
      if (this.cloud) this.cloud.visible = false
      this.goOnAfterClip(clip, this.figure)
    }
  }
  return Game as unknown as abstract new () => Game & F
}
