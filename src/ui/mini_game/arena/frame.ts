import { type ColourOf, stretched } from '../../../component/look/controls'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK } from '../../../component/look/words'
import { InputBox } from '../../../component/script/InputBox'
import { QoBaseKeyboard } from '../../../component/script/QoBaseKeyboard'
import { QoInputImage } from '../../../component/script/QoInputImage'
import { box, image, label, view } from '../../../core/layout/makers'
import type { All, Named, Tree } from '../../../core/layout/tree'
import type { Label } from '../../../engine/nodes/label'
import type { CZinnyBox } from '../../../runtime/CZinnyBox'
import { ImageNoCursirRunTime, ImageRunTime } from '../../../runtime/ImageRunTime'

export const PAD = { width: 2048, height: 1536 }

export const calculate = (name: string) => `game_res/game_calculate/pages/${name}`
export const common = (name: string) => `game_res/game_public/page/${name}`

type Frame = Named<'all' | 'head', CZinnyBox> &
  Named<'soundBtn', ImageRunTime> &
  Named<'titleLab', Label> &
  Named<'nextLeveBtn', ImageRunTime>

/**
 * What all questions have: a title that can be heard, and a button for when the child is done. Wide screens show the
 * rows from 235 to 1300 only, and the match's own bar covers the first of them.
 */
export const question = <const C extends readonly Tree[]>(...content: C): Tree<Frame & All<C>> =>
  view(
    { ...PAD, mouseThrough: true },
    box(
      { var: 'all', ...PAD, mouseThrough: true },
      box(
        { var: 'head', mouseThrough: true },
        image({ ...stretched('field', 'white'), x: 330, y: 388, width: 1400, height: 104 }),
        image({
          var: 'soundBtn',
          runtime: ImageRunTime,
          skin: common('jsdr_icon_laba.png'),
          x: 386,
          y: 440,
          width: 120,
          height: 120,
        }),
        label({
          var: 'titleLab',
          text: '',
          x: 470,
          y: 404,
          width: 1220,
          height: 72,
          font: FONT,
          fontSize: 46,
          color: INK,
          valign: 'middle',
          wordWrap: true,
        }),
      ),
      ...content,
      pressable('nextLeveBtn', '下一题', { final: true, colour: 'green', x: 1790, y: 1215, width: 400, height: 150 }),
    ),
  ) as never

/** A number or a sign in a question. */
export const digits = <const N extends string>(
  name: N,
  x: number,
  y: number,
  fontSize = 130,
  color: string = INK,
  text = '',
) => label({ var: name, text, font: 'Fredoka', fontSize, color, anchorX: 0.5, anchorY: 0.5, x, y })

export const operator = <const N extends string>(name: N, x: number, y: number, size = 96) =>
  image({
    var: name,
    skin: calculate('jsdr_cz_fh_jiahao.png'),
    anchorX: 0.5,
    anchorY: 0.5,
    x,
    y,
    width: size,
    height: size,
  })

/** The board on which an equation stands. */
export const plate = (
  x: number,
  y: number,
  width: number,
  height: number,
  colour: 'white' | 'blue' | 'yellow' | 'orange' = 'white',
) => image({ ...stretched('board', colour), x, y, width, height })

const CAMP = -1

/** Where keyboards lie that open beside what is asked. */
const BESIDE = { x: 1355, y: 505, width: 590, height: 620 }

/** The cells into which the child types, with their keyboard. */
export const typed = (
  pattern: 1 | 2 | 6,
  cells: readonly { x: number; y: number; place?: number }[],
  room: QoBaseKeyboard['room'] = BESIDE,
) =>
  box(
    { mouseThrough: true, ...PAD },
    box(
      { var: 'inputBox', runtime: InputBox, mouseThrough: true, ...PAD },
      ...cells.map(({ x, y, place = 1 }) =>
        image(
          {
            runtime: QoInputImage,
            x,
            y,
            width: place > 1 ? 220 : 160,
            height: 160,
            place,
            camp: CAMP,
            filterColor: '#FF9A3C',
            fontClipSkin: calculate(pattern === 2 ? 'signs.png' : 'jsdr_zt_shuzi64.png'),
            sheet: pattern === 2 ? '><=' : '0123456789',
            spaceX: -14,
            ...(place > 1 ? { fontScaleX: 1.4, fontScaleY: 1.4 } : { fontScaleX: 1.7, fontScaleY: 1.7 }),
          },
          image({ ...stretched('field', 'orange'), left: 0, right: 0, top: 0, bottom: 0 }),
        ),
      ),
    ),
    box({ runtime: QoBaseKeyboard, pattern, camp: CAMP, room }),
  )

/** Four answers, of which the child takes one: side by side, or in two rows. */
export const options = (x = 520, y = 1010, inRow: 2 | 4 = 4) => {
  const place = (i: number) => [x + (i % inRow) * 345, y + Math.floor(i / inRow) * 210] as const
  return box(
    { mouseThrough: true, ...PAD },
    option('an1', 'ans1', ...place(0)),
    option('an2', 'ans2', ...place(1)),
    option('an3', 'ans3', ...place(2)),
    option('an4', 'ans4', ...place(3)),
  )
}

/** A button whose every tap counts, however quickly it is tapped again. */
export const quick = <const N extends string, const C extends readonly Tree[]>(
  name: N,
  colour: ColourOf<'button'>,
  place: { x: number; y: number; width: number; height: number },
  ...content: C
) => image({ var: name, runtime: ImageNoCursirRunTime, ...stretched('button', colour), ...place }, ...content)

const option = <const N extends string, const L extends string>(name: N, text: L, x: number, y: number) =>
  quick(
    name,
    'blue',
    { x, y, width: 310, height: 190 },
    label({
      var: text,
      text: '',
      font: 'Fredoka',
      fontSize: 100,
      color: '#FFFFFF',
      stroke: 14,
      strokeColor: '#2F88D0',
      centerX: 0,
      centerY: -6,
    }),
  )
