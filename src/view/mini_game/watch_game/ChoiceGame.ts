import type { SelectableObj } from '../../../component/script/SelectableObj'
import type { SelectBox } from '../../../component/script/SelectBox'
import type { Layout } from '../../../core/layout/layout'
import type { ChoiceTopic } from '../../../model/mini_game/watch_game/topics/choices'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'
import { type GameNodes, WatchGame } from './WatchGame'

export interface ChoiceNodes extends GameNodes {
  /** Its children are the choices. */
  readonly selectBox: SelectBox
}

/** A watch game in which the child chooses among pictures. */
export function ChoiceGame<F extends ChoiceNodes>(layout: Layout<F>) {
  abstract class Game extends WatchGame(layout as Layout<ChoiceNodes>) {
    protected get choices() {
      return this.selectBox.children as SelectableObj[]
    }

    protected override setAnswering(on: boolean) {
      this.selectBox.mouseEnabled = on
    }

    protected override getAnwser() {
      return this.selectBox.getAnwser()
    }

    /** Puts a topic's pictures on the choices; none of them is chosen. */
    protected offer({ answerImg, answerImgBG = answerImg, topicDropAnswerName }: ChoiceTopic) {
      this.choices.forEach((choice, i) => {
        choice.isSelected = false
        show(choice, 'fg', answerImg[i])
        show(choice, 'bg', answerImgBG[i])
      })
      this.selectBox.answerStr = topicDropAnswerName
    }
  }
  return Game as unknown as abstract new () => Game & F
}

/** The picture lies on both looks, or in each of them, or is the look itself. */
function show(choice: SelectableObj, look: string, skin: string) {
  const node = choice.childByName<CZinnyImage>(look)
  const picture = choice.childByName<CZinnyImage>('item') ?? node?.childByName<CZinnyImage>('item') ?? node
  if (picture) picture.skin = skin
}
