import type { NodesOf } from '../../../../core/layout/layout'
import type { Label } from '../../../../engine/nodes/label'
import { sound } from '../../../../engine/sound/sound'
import { E_WEATHER_STATE } from '../../../../model/mini_game/qlSprite/records'
import { inTen, type qlOne } from '../../../../ui/mini_game/qlSprite/qlOne'
import { click } from '../care/click'

export const tenSound = (name: string) => `ql_sprite/10sound/${name}`

const { TQQL, XY, LZY, DY } = E_WEATHER_STATE

/** The weather's picture, music, and what is said about it. */
const WEATHER: Partial<Record<E_WEATHER_STATE, { icon: string; music: string; voice: string }>> = {
  [TQQL]: { icon: 'jl10_tq_qing', music: 'qt.mp3', voice: 'rzcz.wav' },
  [XY]: { icon: 'jl10_tq_yu', music: 'xy.mp3', voice: 'xymm.wav' },
  [LZY]: { icon: 'jl10_tq_lei', music: 'ly.mp3', voice: 'lzy.wav' },
  [DY]: { icon: 'jl10_tq_duoyun', music: 'dy.wav', voice: 'tqdy.wav' },
}
const SLEEP_MUSIC = 'sj.mp3'

type Nodes = NodesOf<typeof qlOne>

/** The weather over the seedling, which is seen and heard. */
export class Garden {
  private weather = TQQL

  constructor(private readonly nodes: Nodes) {}

  show(weather: E_WEATHER_STATE = TQQL) {
    const { tqIcon, rainSke } = this.nodes
    this.weather = weather
    const icon = WEATHER[weather]?.icon
    tqIcon.skin = icon ? inTen(icon) : ''
    rainSke.visible = weather === XY || weather === LZY
    if (rainSke.visible) rainSke.play('idle', true)
    else rainSke.stop()
  }

  playMusic(isAsleep: boolean) {
    // No weather at all sounds like a night.
    const music = isAsleep || !this.weather ? SLEEP_MUSIC : WEATHER[this.weather]?.music
    if (music) sound.playMusic(tenSound(music))
    if (isAsleep) sound.play(tenSound('sleep1.wav'), { times: 0 })
  }

  /** Tells what the weather does to the seedling. */
  readonly tell = () => {
    const voice = WEATHER[this.weather]?.voice
    sound.stopEffects()
    click()
    if (voice) sound.play(tenSound(voice))
  }
}

/** The ring's middle, and where it begins and ends: it is open where the level stands. */
const RING = { x: 120, y: 116, radius: 110 }
const [GAP, START] = [35, 150]
const WHITE = { fillColor: '#FFFFFF' }

/** Fills the ring by what the seedling has learnt in this level. */
export function drawRing({ masks }: Nodes, learnt: number, all: number) {
  const { x, y, radius } = RING
  masks.clear()
  if (!learnt || !all) return false
  if (learnt === all) masks.drawPie(x, y, radius, 0, 360, WHITE)
  else masks.drawPie(x, y, radius, GAP, START + 245 * (learnt / all), WHITE)
  return true
}

export const write = (label: Label, value: number | undefined) => {
  label.text = `${value ?? ''}`
}
