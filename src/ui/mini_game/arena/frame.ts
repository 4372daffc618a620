import { type ColourOf, stretched } from '../../../component/look/controls'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK } from '../../../component/look/words'
import { InputBox } from '../../../component/script/InputBox'
import { QoBaseKeyboard } from '../../../component/script/QoBaseKeyboard'
import { QoInputImage } from '../../../component/script/QoInputImage'
import type { Pick } from '../../../core/layout/layout'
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

const full = { left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true }
/** The title stands in the match's own bar, between the companion and the clock. */
const TITLE = { left: 372, right: 916, top: 24, height: 124 }

/**
 * What all questions have: a title that can be heard, and a button for when the child is done. The parts lie where
 * `arrange` puts them, as large as the screen allows.
 */
export const question = <const C extends readonly Tree[]>(...parts: C): Tree<Frame & All<C>> =>
  view(
    { ...PAD, ...full },
    box(
      { var: 'all', ...full },
      box(
        { var: 'head', mouseThrough: true, ...TITLE },
        image({ ...stretched('field', 'white'), left: 0, right: 0, top: 0, bottom: 0 }),
        image({ var: 'soundBtn', runtime: ImageRunTime, skin: common('jsdr_icon_laba.png'), x: 66, y: 62 }),
        label({
          var: 'titleLab',
          text: '',
          left: 138,
          right: 24,
          top: 4,
          bottom: 4,
          font: FONT,
          fontSize: 36,
          color: INK,
          valign: 'middle',
          wordWrap: true,
        }),
      ),
      ...parts,
      pressable('nextLeveBtn', '下一题', { final: true, colour: 'green', width: 400, height: 150 }),
    ),
  ) as never

/** What is asked, drawn from its own corner. */
export const asked = <const C extends readonly Tree[]>(width: number, height: number, ...content: C) =>
  box({ var: 'asked', width, height, mouseThrough: true }, ...content)

/** What the child answers with, as small as it may be. */
export const answers = <const C extends readonly Tree[]>(width: number, height: number, ...content: C) =>
  box({ var: 'answers', width, height, mouseThrough: true }, ...content)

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

export const equals = (x: number, y: number, fontSize = 130) =>
  label({ text: '=', font: 'Fredoka', fontSize, color: INK, anchorX: 0.5, anchorY: 0.5, x, y })

/** The board on which an equation stands. */
export const plate = (
  x: number,
  y: number,
  width: number,
  height: number,
  colour: 'white' | 'blue' | 'yellow' | 'orange' = 'white',
) => image({ ...stretched('board', colour), x, y, width, height })

const CAMP = -1

/** The cells into which the child types. */
export const cells = (pattern: 1 | 2 | 6, ...at: readonly { x: number; y: number; place?: number }[]) =>
  box(
    { var: 'inputBox', runtime: InputBox, mouseThrough: true },
    ...at.map(({ x, y, place = 1 }) =>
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
  )

/** The keyboard for them; it fills a part of what it lies in. */
export const keys = (pattern: 1 | 2 | 5 | 6, width: number, height: number, x = 0) =>
  box({ runtime: QoBaseKeyboard, pattern, camp: CAMP, room: { x, y: 0, width, height } })

/** Digits as a block beside what is asked; on pads, which are higher, in a row below. */
export const digitKeys = (v: Pick) => v(answers(451, 506, keys(6, 451, 506)), answers(1336, 146, keys(5, 1336, 146)))

/** Where four answers lie side by side, or in two rows. */
export const OPTIONS = [
  { width: 1345, height: 190, inRow: 4 },
  { width: 655, height: 400, inRow: 2 },
] as const

/** Four answers, of which the child takes one. */
export const options = () =>
  answers(
    OPTIONS[0].width,
    OPTIONS[0].height,
    option('an1', 'ans1', 0),
    option('an2', 'ans2', 1),
    option('an3', 'ans3', 2),
    option('an4', 'ans4', 3),
  )

/** A button whose every tap counts, however quickly it is tapped again. */
export const quick = <const N extends string, const C extends readonly Tree[]>(
  name: N,
  colour: ColourOf<'button'>,
  place: { x: number; y: number; width: number; height: number },
  ...content: C
) => image({ var: name, runtime: ImageNoCursirRunTime, ...stretched('button', colour), ...place }, ...content)

const option = <const N extends string, const L extends string>(name: N, text: L, i: number) =>
  quick(
    name,
    'blue',
    { x: 155 + i * 345, y: 95, width: 310, height: 190 },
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
