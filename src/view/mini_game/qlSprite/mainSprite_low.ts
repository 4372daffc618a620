import { Page } from '../../../core/layout/page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { mainSprite_low as layout } from '../../../ui/mini_game/qlSprite/mainSprite_low'
import { inMain } from '../../../ui/mini_game/qlSprite/map_nodes'
import type { Spot } from './map/nodes'
import { type HomeParams, PetHome } from './map/PetHome'

/** The grown pet's home on slow devices: the same land, painted. */
export class mainSprite_low extends Page(layout) {
  private readonly home = new PetHome(this, {
    page: 'mainSprite_low',
    asks: [1000, 5000],
    overlay: 0,
    draw: (time, isAsleep) => {
      const { bg1, bg2, bg3, bg4 } = this
      for (const [i, image] of [bg1, bg2, bg3, bg4].entries()) image.skin = inMain(`houjing_${time}_0${i + 1}_low.jpg`)
      if (isAsleep) bg3.skin = inMain(`houjing_${time}_03_sleep_low.jpg`)
    },
  })

  override setPageData(open: ParamRespOpenUI, params: HomeParams) {
    this.home.setPageData(open, params)
  }
  override onPageFold() {
    this.home.onPageFold()
  }
  override onPageUnfold() {
    this.home.onPageUnfold()
  }
  override onPageClose() {
    this.home.onPageClose()
  }

  // For the overlay

  /** Leaves the pet. */
  remove() {
    this.home.remove()
  }

  /** The child has found the way to a room. */
  setSzTipShow(page: string) {
    this.home.setSzTipShow(page as Spot)
  }
}
