import type { SelectableObj } from '../../../component/script/SelectableObj'
import { getRandom } from '../../../core/tools/random'
import { stopTweens, tween } from '../../../engine/tween'
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { topics } from '../../../model/mini_game/watch_game/topics/game_9'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'
import { game_9 as layout } from '../../../ui/mini_game/watch_game/game_9'
import { ChoiceGame } from './ChoiceGame'
import { bubble } from './game_10'

/** Where the fish begin. */
const seleectX = [477, 1011, 1407, 798, 1310]
/** An outline that waits for its fish, and one that has it. */
const tipSkin = ['watch_game/page/gc9_yuxu.png', 'watch_game/page/gc9_yuxu2.png']

const swimmer = (fish: SelectableObj) => fish.children[1] as QoSkeleton

/** Five fish swim by, and two of them are of one kind. */
export class game_9 extends ChoiceGame(layout) {
  constructor() {
    super()
    for (const fish of this.choices) fish.on('click', this, this.seleClick)
  }

  protected override get voice() {
    return topicVoice.gc9Bg
  }

  protected override showTopic(topic: number) {
    const { answerAni, topicDropAnswerName } = topics[topic - 1]
    for (const [i, fish] of this.choices.entries()) {
      fish.isSelected = false
      stopTweens(fish)
      fish.x = seleectX[i]
      const figure = swimmer(fish)
      figure.scaleX = Math.abs(figure.scaleX) * (Math.random() > 0.5 ? 1 : -1)
      figure.play(answerAni[i], true)
      this.swim(fish)
    }
    this.selectBox.answerStr = topicDropAnswerName
    this.seleClick()
    this.sk.play('daiji', true)
    bubble()
  }

  protected override nextLevel(isRight: boolean) {
    for (const fish of this.choices) stopTweens(fish)
    super.nextLevel(isRight)
  }

  protected override playCorrectAni() {
    this.goOnAfterClip('right', this.sk)
  }

  protected override mistakeAni() {
    this.goOnAfterClip('wrong', this.sk)
  }

  protected override playSound() {
    super.playSound()
    bubble()
  }

  protected override stopFigures() {
    this.sk.stop()
  }

  /** Swims to the edge that it looks to, turns there, and so on. */
  private swim(fish: SelectableObj) {
    const figure = swimmer(fish)
    const x = figure.scaleX > 0 ? 0 : this.selectBox.width
    const done = () => {
      figure.scaleX *= -1
      this.swim(fish)
    }
    tween(fish, { x }, getRandom(16_000, 8001), { done })
  }

  /** As many outlines are filled as fish of the pair are chosen. */
  private seleClick() {
    const { topiceAnswerPic } = topics[this.currentLevel - 1]
    const found = this.choices.filter((fish) => fish.isSelected && swimmer(fish).curAniName === topiceAnswerPic)
    this.xu1.skin = tipSkin[found.length ? 1 : 0]
    this.xu2.skin = tipSkin[found.length > 1 ? 1 : 0]
  }
}
