/*
 * Turns the places of a screen into items on the owner, taking one off the list at each update.
 * When the list is empty it destroys itself, so three places take four updates.
 */
import { Component } from '../../../engine/component'
import { listOf } from '../../../model/answers'
import type { AdvicePlace, AdviceScreen } from '../../../model/home/advice_records'
import { ItemImage } from './ItemImage'

/** Fills a screen of the recommend tab, one item a tick, so that the tab moves smoothly meanwhile. */
export class BoxAdvicePage extends Component {
  private readonly places: AdvicePlace[]

  constructor(
    private readonly screen: AdviceScreen,
    private readonly scale: number,
  ) {
    super()
    this.places = listOf(screen.moduleList)
  }

  protected override update() {
    const place = this.places.shift()
    if (!place) return this.destroy()
    const { abscissa = 0, ordinate = 0, widthSize = 0, heightSize = 0, contentList } = place
    // Sizes and positions share one factor: at a scale of 0.5, a width of 300 becomes 150.
    const item = new ItemImage(widthSize * this.scale, heightSize * this.scale)
    item.pos(abscissa * this.scale, ordinate * this.scale)
    // A place without content still gets its item, only without data.
    if (contentList?.[0]) item.setData(contentList[0], this.screen)
    this.owner.addChild(item)
  }
}
