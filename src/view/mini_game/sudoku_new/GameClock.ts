import { clock } from '../../../clock/clock'
import { TIME_PAD } from '../../../common/time'
import type { NodesOf } from '../../../core/layout/layout'
import type { soduku_control } from '../../../ui/mini_game/sudoku_new/soduku_control'

type Parts = Pick<
  NodesOf<typeof soduku_control>,
  'labHours' | 'labMaoTwo' | 'labMin' | 'labColon' | 'labSecond' | 'imgChangeBg' | 'imgShu'
>

const SECOND = 1000

/** The clock of a puzzle. From one hour on it has room for the hours, too. */
export class GameClock {
  private start = 0

  constructor(private readonly parts: Parts) {}

  /** Begins anew; the digits change with the first second. */
  begin() {
    this.start = clock.at()
    clock.loop(SECOND, this.parts.labMin, this.tick)
  }

  /** Holds still, and tells the ms that it has run. */
  stop(): number {
    clock.clear(this.parts.labMin, this.tick)
    return this.passed()
  }

  /** Puts minutes and seconds back into the middle. */
  reset() {
    const { labHours, labMaoTwo, labMin, labColon, labSecond } = this.parts
    labHours.visible = labMaoTwo.visible = false
    place(labMin, 123, 33, 54)
    place(labColon, 206, 32, 54)
    place(labSecond, 231, 33, 54)
  }

  /** Takes the art of a scene. */
  dress({ timgBgUrl, shuImgUrl, fontColor }: { timgBgUrl: string; shuImgUrl: string; fontColor: string }) {
    const { imgChangeBg, imgShu, labMin, labColon, labSecond } = this.parts
    imgChangeBg.skin = timgBgUrl
    imgShu.skin = shuImgUrl
    for (const label of [labMin, labColon, labSecond]) label.color = fontColor
  }

  private passed(): number {
    return clock.since(this.start)
  }

  private readonly tick = () => {
    const { labHours, labMin, labSecond } = this.parts
    const seconds = Math.floor(this.passed() / SECOND)
    const hours = Math.floor(seconds / 3600)
    labMin.text = TIME_PAD[Math.floor(seconds / 60) % 60]
    labSecond.text = TIME_PAD[seconds % 60]
    if (!hours) return
    labHours.text = TIME_PAD[hours] ?? `${hours}`
    if (!labHours.visible) this.showHours()
  }

  private showHours() {
    const { labHours, labMaoTwo, labMin, labColon, labSecond } = this.parts
    place(labMin, 181, 42, 40)
    place(labColon, 250, 39, 40)
    place(labSecond, 254, 42, 40)
    for (const label of [labHours, labMaoTwo]) Object.assign(label, { color: labMin.color, visible: true })
  }
}

function place(label: Parts['labMin'], x: number, y: number, fontSize: number) {
  label.pos(x, y)
  label.fontSize = fontSize
}
