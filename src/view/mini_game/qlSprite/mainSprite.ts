/*
 * Gives HomePage the settings of the animated home and a draw function that dresses it for day or
 * night and for a sleeping or waking pet. On top of that it makes two figures answer taps, each
 * with a sound and an animation of its own.
 */
import type { NodesOf } from '../../../core/layout/layout'
import type { Node } from '../../../engine/node'
import type { Pointing } from '../../../engine/pointer/pointing'
import { sound } from '../../../engine/sound/sound'
import type { Given } from '../../../model/pages/all'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { mainSprite as layout } from '../../../ui/mini_game/qlSprite/mainSprite'
import { inMain } from '../../../ui/mini_game/qlSprite/map_nodes'
import { HomePage } from './map/HomePage'

/** The grown pet's home: a land to wander through, where the pet flies about and finds all that it needs. */
export class mainSprite extends HomePage(layout, (nodes) => ({
  page: 'mainSprite',
  asks: [1000],
  repeat: 4000,
  overlay: 1000,
  draw: (time, isAsleep) => draw(nodes, time, isAsleep),
})) {
  override setPageData(open: ParamRespOpenUI, params: Given<'mainSprite'>) {
    this.creature(this.niaoSke, 'niao', 'niao_0', 'niao_1')
    this.creature(this.ssSke, 'ss', 'songshu_0', 'songshu_2')
    super.setPageData(open, params)
  }

  /** One that does something when it is tapped, and then sits there again. */
  private creature(figure: QoSkeleton, voice: string, rest: string, tapped: string) {
    figure.on('click', this, (event: Pointing) => {
      // The tap goes no further than the figure, so the ring is asked for here.
      event.stop()
      this.home.ripple(event)
      sound.play(`ql_sprite/sound/${voice}.wav`)
      // Deaf until its animation stops, so quick taps can't start it over; the stop handler below
      // lets it rest in a loop and hear taps again.
      figure.mouseEnabled = false
      figure.play(tapped)
      figure.addStopEvent(figure as Node, () => {
        figure.play(rest, true)
        figure.mouseEnabled = true
      })
    })
  }
}

function draw(nodes: NodesOf<typeof layout>, time: 'day' | 'night', isAsleep: boolean) {
  const { bg1, bg2, bg3, bg4, fg1, fg2, fg3, fg4 } = nodes
  for (const [i, image] of [bg1, bg2, bg3, bg4].entries()) image.skin = inMain(`houjing_${time}_0${i + 1}.jpg`)
  for (const [i, image] of [fg1, fg2, fg3, fg4].entries()) image.skin = inMain(`qianjing_${time}_0${i + 1}.png`)
  nodes.szImg.skin = inMain(`shuzhuang_${time}.png`)
  // Asleep at night gives shuixia_stand3_night. The waking names follow no common pattern, so they
  // are looked up: chuang_day_zhu by day, chuang_night at night.
  const hammock = isAsleep ? `shuixia_stand3_${time}` : { day: 'chuang_day_zhu', night: 'chuang_night' }[time]
  nodes.qlSke.play(hammock, true, false)
  nodes.pbSke.play(`pubu_${time}`, true, false)
}
