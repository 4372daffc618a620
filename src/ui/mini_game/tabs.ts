import { stretched } from '../../component/look/controls'
import { wordsOn } from '../../component/look/words'
import { SelectableObj } from '../../component/script/SelectableObj'
import { image, label, view } from '../../core/layout/makers'

const TAB = { width: 236, height: 110 }

const face = (name: string, colour: 'orange' | 'white', text: string) =>
  image(
    { name, ...stretched('button', colour), ...TAB },
    label({ text, ...wordsOn(colour, 46), centerX: 0, centerY: -5 }),
  )

/** A tab of a board in a `SelectBox`, by its place from the left. `cus1` says what it stands for. */
export const tab = <const N extends string>(name: N, place: number, text: string, cus1?: unknown) =>
  view(
    { var: name, runtime: SelectableObj, isChange: false, cus1, ...TAB, x: 124 + place * 251, y: 55 },
    face('fg', 'white', text),
    face('bg', 'orange', text),
  )
