/*
 * Builds the card in layers: the paper, then the pictures, then the texts, then the controls. The
 * images and labels boxes both take their frame from layer, so a text and the picture behind it
 * use the same coordinates. The button, the chapter line and the countdown lie outside those boxes
 * and pick their own positions for each stage. The button's face and the edge of its words start
 * from the same skin path, so a change of skin needs a matching change of edge.
 */
import { layout, type Pick } from '../../core/layout/layout'
import { box, hbox, image, label, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { BUTTON_WORDS, dateTag, drawn, edgeOn, FACE, FRAME, layer, paper, shade, whole } from './card_parts'

/** One lesson: what and when, how far the child is, and the one thing to do now. */
export const card_course = layout((v) =>
  view(
    { ...whole(v) },
    image({ var: 'courseBg', ...paper(v, 'pages/card/img_course.png') }, shade()),
    box(
      { var: 'images', ...layer(v) },
      view({ var: 'clickBox', left: 0, right: 0, top: 220, height: 635 }),
      image({ var: 'colorStrip', skin: 'pages/card/icon_3.png', x: 518, y: 280 }),
      image({ var: 'bigColorStrip', skin: 'pages/card/icon_2.png', x: 38, y: 268 }),
      lessonPicture(),
      image({
        var: 'courseTitle',
        skin: 'pages/card/card_title_8.png',
        centerX: 0,
        y: 130,
        anchorX: 0.5,
        anchorY: 0.5,
      }),
      image(
        { var: 'imgStar', skin: 'pages/card/icon_star.png', x: 852, y: 98 },
        image({ skin: 'pages/card/icon_star_1.png', x: 10, y: 8 }),
        label({ var: 'labelStar', text: '0', x: 84, y: 10, width: 86, height: 60, align: 'center', ...STARS }),
      ),
    ),
    box(
      { var: 'labels', ...layer(v) },
      label({ var: 'labelTime', text: '周五 下午  02 : 43', x: 594, y: 282, height: 70, ...TIME }),
      label({ var: 'labtips', text: '-'.repeat(32), x: 526, y: 384, ...LINE }),
      label({ var: 'labKnowledgePoint', text: '-'.repeat(48), x: 526, y: 448, ...LINE }),
    ),
    box({ var: 'testBox', height: 156, centerX: 0, y: v(416, 633), anchorY: 0.5, ...drawn(v) }),
    image(
      {
        var: 'btnMid',
        runtime: ImageRunTime,
        ...FRAME,
        width: 480,
        height: 158,
        centerX: 0,
        y: v(532, 810),
        mouseThrough: false,
        ...drawn(v),
      },
      image({ var: 'btnSkin', skin: 'pages/card/bg_btn_2.png', ...FACE }),
      label({
        var: 'btnName',
        text: '课前预习',
        width: 470,
        align: 'center',
        centerX: 0,
        centerY: -4,
        ...BUTTON_WORDS,
        ...edgeOn('pages/card/bg_btn_2.png'),
      }),
    ),
    chapterLine(v),
    dateTag(v),
    countdown(v),
  ),
)

/**
 * The number sits in a fixed box of 86 by 60, centred both ways, so it stays in the middle of its
 * place as digits are added.
 */
const STARS = { fontSize: 42, font: 'HuaKangw9', color: '#FFFFFF', valign: 'middle' } as const
/**
 * The label is 70 high, and the middle alignment centres the time in that height.
 */
const TIME = { fontSize: 46, font: 'HuaKangw9', color: '#FFFFFF', valign: 'middle' } as const
const LINE = { fontSize: 35, font: 'HuaKang', color: '#5F7982' } as const

/**
 * The last child is a mask: it isn't drawn itself but cuts the picture and the corner tag to its
 * shape. It has to keep the picture's size, 420 by 240, or part of the picture would be cut away.
 * Its grid of 60 keeps the corners from being distorted when it is stretched.
 */
const lessonPicture = () =>
  image(
    { var: 'courseicon', skin: 'pages/card/bg_default.png', x: 58, y: 284, width: 420, height: 240 },
    image(
      { var: 'img_detail', skin: 'pages/card/icon_1.png', left: 0, bottom: 0 },
      label({ text: '查看更多>', x: 24, y: 24, fontSize: 42, font: 'HuaKang', color: '#FFFFFF' }),
    ),
    image({ renderType: 'mask', skin: 'pages/card/bg_3.png', sizeGrid: '60,60,60,60', width: 420, height: 240 }),
  )

/**
 * The hbox sets its children side by side with 10 between them, so the chapter tag follows the
 * course name however long that is. The name picks its own font size for each stage, while the tag
 * is scaled as a whole: at 0.675 its 80 by 30 becomes 54 by 20.25, and its words shrink with it,
 * so their size of 18 needs no second value.
 */
const chapterLine = (v: Pick) =>
  hbox(
    { var: 'box_title', space: 10, x: v(38, 58), y: v(130, 200) },
    label({
      var: 'labelCourseName',
      text: '图形的认知',
      fontSize: v(37, 56),
      font: 'HuaKangw9',
      color: '#36515B',
    }),
    image(
      {
        var: 'imgChapterBg',
        skin: 'pages/card/bg_title_1.png',
        sizeGrid: '0,25,0,25',
        width: 80,
        height: 30,
        scaleX: v(0.675, 1),
        scaleY: v(0.675, 1),
      },
      label({ var: 'labelChapter', text: '第一章', centerX: 0, centerY: 0, fontSize: 18, color: '#FFFFFF' }),
    ),
  )

/** Points at the title, and pulses about that point. */
const countdown = (v: Pick) =>
  image(
    {
      var: 'imgCourseState',
      skin: 'pages/card/icon_6.png',
      width: 268,
      height: 148,
      pivotX: 53,
      pivotY: 121,
      x: v(526, 800),
      y: v(99, 151),
      visible: false,
      ...drawn(v),
    },
    label({
      var: 'labelCourseState',
      text: '00 : 15 : 00',
      centerX: 0,
      y: 22,
      width: 250,
      height: 76,
      align: 'center',
      valign: 'middle',
      fontSize: 46,
      font: 'HuaKangw9',
      color: '#FFFFFF',
    }),
  )
