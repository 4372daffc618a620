import { stretched } from '../../../component/look/controls'
import { cross, SPRINGING, veil } from '../../../component/look/note'
import { FULL } from '../../../component/look/page'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK, wordsOn } from '../../../component/look/words'
import { box, circle, image, label, list, view } from '../../../core/layout/makers'
import type { All, NamesOf, Tree } from '../../../core/layout/tree'
import { PAGE } from '../common_win/parts'

// The end of a level, for the lessons' exercises and for the daily practice.

const art = (name: string) => `class_exercise/page/win/${name}.png`

type Place = Parameters<typeof pressable<string, never>>[2]

/** A button with a light that runs over it now and then. */
export const shiny = <const N extends string>(name: N, text: string, place: Place) => {
  const button = pressable<N>(name, text, place)
  const { width, height } = place
  const sweep = box(
    { name: 'aniBox', width, height },
    image({ renderType: 'mask', ...stretched('button', 'white'), width, height }),
    image({ name: 'light', skin: art('light'), x: 14, y: -149, width: 43, height: 362, rotation: 18 }),
  )
  return { ...button, child: [...(button.child as Tree[]), sweep] } as typeof button
}

/** The five places where stars lie before they fly; each is used three times. */
const PLACES = [
  [1006, 979],
  [875, 1006],
  [1161, 1006],
  [750, 1051],
  [1288, 1051],
]
const STAR = 110

/** The child, its stars, and those that fly to them. */
const stars = () =>
  box(
    { var: 'aniBox', mouseThrough: true, ...FULL },
    box(
      { var: 'headBox', x: 60, y: 130, width: 220, height: 270, visible: false },
      image({ skin: art('head_ground'), width: 220, height: 220 }),
      box(
        { x: 5, y: 5, width: 210, height: 210 },
        circle({ renderType: 'mask', x: 105, y: 105, radius: 105, fillColor: '#FFFFFF' }),
        image({ var: 'imgHead', skin: art('img_avter'), width: 210, height: 210 }),
      ),
      label({ var: 'playName', text: '', centerX: 0, y: 222, ...wordsOn('blue', 44) }),
    ),
    image(
      { var: 'infoBoard', ...stretched('board', 'white'), x: 250, y: 184, width: 320, height: 120, visible: false },
      label({
        var: 'starNum',
        text: '---',
        x: 110,
        y: 12,
        width: 180,
        height: 86,
        align: 'center',
        valign: 'middle',
        font: FONT,
        fontSize: 54,
        color: INK,
      }),
    ),
    image({
      var: 'kacaoStar',
      skin: art('sdj_icon_xingxing1'),
      x: 316,
      y: 238,
      width: STAR,
      height: STAR,
      anchorX: 0.5,
      anchorY: 0.5,
      visible: false,
    }),
    box(
      { var: 'imgBox', width: 2048, height: 1536, centerX: 0, centerY: 0, mouseThrough: true },
      ...[...PLACES, ...PLACES, ...PLACES].map(([x, y]) =>
        image({
          skin: art('sdj_icon_xingxing1'),
          x,
          y,
          width: STAR,
          height: STAR,
          anchorX: 0.5,
          anchorY: 0.5,
          visible: false,
        }),
      ),
    ),
  )

interface Look {
  width: number
  /** What leads on. */
  go: string
}

const CARD = { width: 196, height: 206 }

/** Room above a question for the button that explains it. */
const ABOVE = 76

const board = ({ width, go }: Look, above: readonly Tree[]) =>
  view(
    PAGE,
    image(veil),
    box(
      // Above it stands how the child did.
      { var: 'board', ...SPRINGING, width, height: 600, headroom: 300, centerX: 0, centerY: 70 },
      image({ ...stretched('board', 'white'), ...FULL }),
      ...above,
      list(
        { var: 'list', x: (width - CARD.width * 3 - 60) / 2, y: 116, repeatY: 1, spaceX: 30 },
        view(
          { width: CARD.width, height: CARD.height + ABOVE },
          image({ var: 'img', skin: art('yxxj_zctz_pic_zhengque'), y: ABOVE, ...CARD }),
          label({
            var: 'topicNum',
            text: '',
            y: ABOVE + 18,
            width: CARD.width,
            height: 130,
            align: 'center',
            valign: 'middle',
            ...wordsOn('white', 92),
          }),
          image(
            { var: 'btnJiexi', ...stretched('badge', 'orange'), x: -7, y: 0, width: 210, height: 84, visible: false },
            label({ text: '查看解析', centerX: 0, centerY: -5, ...wordsOn('orange', 38) }),
          ),
        ),
      ),
      pressable('btnRedo', '错题重做', { colour: 'white', x: width * 0.27, y: 486, width: 340, height: 148 }),
      shiny('btnContinue', go, { colour: 'green', x: width * 0.71, y: 484, width: 380, height: 164 }),
      shiny('btnrePlay', '重玩本关', {
        colour: 'orange',
        x: width / 2,
        y: 484,
        width: 380,
        height: 164,
        visible: false,
      }),
      { ...cross('btnClose', width - 40, 40), props: { ...cross('btnClose', width - 40, 40).props, visible: false } },
    ),
    stars(),
  )

/** How a line stands above the answers, as wide as the board. */
export const lineOn = (width: number) => ({
  x: 0,
  y: 42,
  width,
  height: 70,
  align: 'center' as const,
  valign: 'middle' as const,
  font: FONT,
  fontSize: 46,
  color: INK,
})

/** The nodes that both pages have. */
export type Settled = NamesOf<ReturnType<typeof board>>

/** The board with the answers and all buttons; a page adds what it says above them. */
export const settlement = <const A extends readonly Tree[]>(look: Look, ...above: A) =>
  board(look, above) as Tree<Settled & All<A>>
