import { gridOf } from '../../component/look/controls'
import { veil } from '../../component/look/note'
import { stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, textInput, view } from '../../core/layout/makers'
import type { Named, Tree } from '../../core/layout/tree'
import type { Label } from '../../engine/nodes/label'
import type { CZinnyBox } from '../../runtime/CZinnyBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { win_runTime } from '../../runtime/win_runTime'

const art = (name: string) => `en_student_res/appraise/${name}.png`
const shared = (name: string) => `en_student_res/en_public/${name}.png`
const words = { font: FONT, color: INK }
/** The panel is laid out in a pad's stage. */
const STAGE = { width: 2048, height: 1536 }
const PANEL = { width: 1268, height: 1033 }
/** Phones are low: there the words to write stand beside the stars. */
const LOW = { width: STAGE.width, height: 930 }
const GRID = { x: 0, y: 172, width: 974, height: 201 }
const star = (i: number) => ({ x: i * 112, width: 96, height: 96 })
const STARS = [0, 1, 2, 3, 4]

type Rating<B extends string, S extends string, L extends string, T extends string> = Named<B | S | T, CZinnyBox> &
  Named<L, Label>

/** Up to five stars, what they mean, and what else can be said. */
const rating = <const B extends string, const S extends string, const L extends string, const T extends string>(
  block: B,
  [stars, word, tags]: readonly [S, L, T],
  title: string,
  place: { x: number; y: number },
): Tree<Rating<B, S, L, T>> =>
  box(
    { var: block, ...place, width: 974, height: 170, mouseThrough: true },
    label({ text: title, ...words, fontSize: 42 }),
    ...STARS.map((i) => image({ skin: art('img_'), y: 58, ...star(i) })),
    box(
      { var: stars, y: 58, width: 560, height: 96, mouseEnabled: false },
      ...STARS.map((i) => image({ skin: art('img_7'), ...star(i), alpha: 0, mouseEnabled: true })),
    ),
    label({ var: word, ...words, fontSize: 42, x: 590, y: 80, visible: false }),
    box({ var: tags, ...GRID, mouseThrough: true, visible: false }),
  ) as never

/** How was the lesson? The panel grows with what is asked. */
export const en_appraise = layout((v) => {
  const panel = v(PANEL, PANEL, LOW)
  const x = v(540, 540, 64)
  return view(
    stageOf(v),
    image(veil),
    box(
      {
        var: 'boxScale',
        runtime: win_runTime,
        // With its cross, which stands over the edge
        ...v(STAGE, STAGE, { width: LOW.width, height: LOW.height + 60 }),
        centerX: 0,
        centerY: 0,
        scaleX: v(0.68, 1, 0.84),
        scaleY: v(0.68, 1, 0.84),
        mouseThrough: true,
      },
      box(
        { var: 'boxMove', ...STAGE, centerX: 0, centerY: 0, mouseThrough: true },
        image(
          {
            var: 'imgAllBg',
            skin: shared('img_2'),
            sizeGrid: gridOf('board'),
            x: 1024,
            y: 768,
            ...panel,
            anchorX: 0.5,
            anchorY: 0.5,
            mouseThrough: false,
          },
          image({
            var: 'btnClose',
            runtime: ImageRunTime,
            skin: shared('img_1'),
            x: panel.width - 36,
            y: 40,
            width: 130,
            height: 136,
          }),
          image({
            var: 'btnTeacherInfo',
            runtime: ImageRunTime,
            skin: art('img_4'),
            x: panel.width - 198,
            y: 110,
            width: 190,
            height: 130,
          }),
        ),
        rating('boxTeacherBig', ['boxPerfor', 'labTeacherAppraise', 'boxTagOne'], '老师的表现如何', { x, y: 427 }),
        rating('boxNetBig', ['boxNet', 'labNetAppraise', 'boxTagTwo'], '网络质量评价', { x, y: 614 }),
        box(
          {
            var: 'boxInputBig',
            x: v(1024, 1024, 1534),
            y: 1025,
            width: 880,
            height: 410,
            anchorX: 0.5,
            anchorY: 0.5,
          },
          image({ skin: art('img_5'), sizeGrid: gridOf('row'), width: 880, height: 290, mouseEnabled: false }),
          textInput({
            var: 'inputText',
            x: 34,
            y: 22,
            width: 812,
            height: 246,
            font: FONT,
            fontSize: 36,
            color: INK,
            leading: 12,
            multiline: true,
            maxChars: 50,
            restrict: '^ ',
            promptColor: '#999999',
            prompt: '请具体说说老师的优点和对老师的认可，这样老师会做的更 好哦！',
          }),
          pressable('btnSubmit', '提交', {
            final: true,
            skin: shared('btn_Ybg'),
            colour: 'yellow',
            x: 440,
            y: 356,
            width: 400,
            height: 124,
          }),
        ),
      ),
    ),
  )
})
