import { Page } from '../../../core/layout/page'
import type { Node } from '../../../engine/node'
import type { Pointing } from '../../../engine/pointer/pointing'
import { sound } from '../../../engine/sound/sound'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { mainSprite as layout } from '../../../ui/mini_game/qlSprite/mainSprite'
import { inMain } from '../../../ui/mini_game/qlSprite/map_nodes'
import type { Spot } from './map/nodes'
import { type HomeParams, PetHome } from './map/PetHome'

/** The grown pet's home: a land to wander through, where the pet flies about and finds all that it needs. */
export class mainSprite extends Page(layout) {
  private readonly home = new PetHome(this, {
    page: 'mainSprite',
    asks: [1000],
    repeat: 4000,
    overlay: 1000,
    draw: (time, isAsleep) => this.draw(time, isAsleep),
  })

  override setPageData(open: ParamRespOpenUI, params: HomeParams) {
    this.creature(this.niaoSke, 'niao', 'niao_0', 'niao_1')
    this.creature(this.ssSke, 'ss', 'songshu_0', 'songshu_2')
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

  private draw(time: 'day' | 'night', isAsleep: boolean) {
    const { bg1, bg2, bg3, bg4, fg1, fg2, fg3, fg4, szImg, qlSke, pbSke } = this
    for (const [i, image] of [bg1, bg2, bg3, bg4].entries()) image.skin = inMain(`houjing_${time}_0${i + 1}.jpg`)
    for (const [i, image] of [fg1, fg2, fg3, fg4].entries()) image.skin = inMain(`qianjing_${time}_0${i + 1}.png`)
    szImg.skin = inMain(`shuzhuang_${time}.png`)
    qlSke.play(
      isAsleep ? `shuixia_stand3_${time}` : { day: 'chuang_day_zhu', night: 'chuang_night' }[time],
      true,
      false,
    )
    pbSke.play(`pubu_${time}`, true, false)
  }

  /** One that does something when it is tapped, and then sits there again. */
  private creature(figure: QoSkeleton, voice: string, rest: string, tapped: string) {
    figure.on('click', this, (event: Pointing) => {
      event.stop()
      this.home.ripple(event)
      sound.play(`ql_sprite/sound/${voice}.wav`)
      figure.mouseEnabled = false
      figure.play(tapped)
      figure.addStopEvent(figure as Node, () => {
        figure.play(rest, true)
        figure.mouseEnabled = true
      })
    })
  }
}
