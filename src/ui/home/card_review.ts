/*
 * Builds the review card: a ground with one layer of nodes over it, written in pad coordinates and
 * shrunk as a whole on wide screens, where 1096 by 930 becomes about 720 by 611. The small helpers
 * below give the buttons, their words and the badges one shape. They are constants that stand
 * after the layout, so its callback must not run before the module has loaded.
 */
import { gridOf } from '../../component/look/controls'
import { wordsOn } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, rect, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { BUTTON_WORDS, edgeOn, FACE, FRAME, ground, layer, title, whole } from './card_parts'

/** What follows the lessons of a topic: to go over them once more, and to explore. */
export const card_review = layout((v) =>
  view(
    { ...whole(v) },
    ground(v, 'pages/card/img_consolidate.png'),
    box(
      { var: 'images', ...layer(v) },
      image({ skin: 'pages/card/icon_19.png', width: 416, height: 365, x: 278, y: 468, anchorX: 0.5, anchorY: 0.5 }),
      title('pages/card/card_title_1.png'),
      image(
        { var: 'btnReport', skin: 'pages/card/icon_24.png', x: 990, y: 98, ...middle, visible: false },
        // With its caption.
        rect({ renderType: 'hit', x: -30, y: -16, width: 144, height: 140 }),
      ),
      action('btnMid', 'midSkin', GREY, { x: 548, width: 424, visible: true }),
      action('btnLeft', 'leftSkin', BLUE, { x: 346, width: 314, visible: false }),
      action('btnRight', 'rightSkin', BLUE, { x: 750, width: 314, visible: false }),
      label({
        var: 'labelTestName',
        text: '巧算启蒙',
        x: 520,
        y: 300,
        fontSize: 60,
        font: 'HuaKangw9',
        color: '#36515B',
      }),
      label({
        var: 'labelTips',
        text: '及时巩固才能更好地掌握学习内容哦，探索一下试试吧',
        x: 520,
        y: 468,
        width: 520,
        height: 210,
        wordWrap: true,
        leading: 10,
        fontSize: 42,
        font: 'HuaKang',
        color: '#5F7982',
      }),
      words('midLabel', '即将开启', GREY, 548, true),
      words('leftLabel', '去巩固', BLUE, 346, false),
      words('rightLabel', '去探索', BLUE, 750, false),
      label({
        var: 'labelReport',
        text: '报告',
        x: 990,
        y: 160,
        ...middle,
        fontSize: 36,
        font: 'HuaKangw9',
        color: '#FFFFFF',
        visible: false,
      }),
      tag('reviewicon', '专题复习', 642),
      tag('evaicon', '专题探索', 896),
    ),
  ),
)

/**
 * Each path serves twice: as the skin of a face, and as the key by which edgeOn finds the stroke
 * colour for the words. A path that its table lacks gives words without a stroke.
 */
const [GREY, BLUE] = ['pages/card/bg_btn_1.png', 'pages/card/bg_btn_2.png']
const middle = { anchorX: 0.5, anchorY: 0.5 }
/**
 * The middle line of the buttons. Their words sit 4 higher, at 792.
 */
const ROW = 796

/**
 * The place given to btnMid covers x 336 to 760, across both btnLeft (189 to 503) and btnRight
 * (593 to 907), so show either the middle one or the pair.
 */
const action = <const B extends string, const F extends string>(
  name: B,
  face: F,
  skin: string,
  place: { x: number; width: number; visible: boolean },
) => image({ var: name, runtime: ImageRunTime, ...FRAME, y: ROW, ...place }, image({ var: face, skin, ...FACE }))

/** Words lie over their button and not in it: whoever moves the one moves the other. */
const words = <const N extends string>(name: N, text: string, face: string, x: number, visible: boolean) =>
  label({ var: name, text, x, y: ROW - 4, ...middle, ...BUTTON_WORDS, ...edgeOn(face), visible })

/**
 * At 642 and 896 the badges cover 520 to 764 and 774 to 1018: they start level with the test's
 * name and leave 10 between them.
 */
const tag = <const N extends string>(name: N, text: string, x: number) =>
  image(
    { var: name, skin: 'pages/card/bg_4.png', sizeGrid: gridOf('badge'), width: 244, height: 92, x, y: 412, ...middle },
    label({ text, centerX: 0, centerY: -3, ...wordsOn('orange', 38) }),
  )
