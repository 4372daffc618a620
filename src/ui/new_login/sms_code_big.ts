/*
 * Builds the full-page choice of a phone area code, with a search bar above three lists. The codes
 * in listArea share the width with the letters in listCh, while listFind takes the whole width for
 * what was found and starts hidden, as does the message in boxFindNo. Both lists of codes use the
 * same row builder, so their cells can be filled in the same way. The shared label style is a
 * const at the end of the module, so the builder must not run before the module has loaded.
 */
import { gridOf } from '../../component/look/controls'
import { FULL } from '../../component/look/page'
import { FONT, INK, SOFT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, list, textInput, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'

/**
 * Height of the search bar and also the top of the lists, which would otherwise begin beneath it.
 */
const BAR = 138
/**
 * The labels of a row are as high as the row itself, so that valign centres their text in it.
 */
const ROW = 84
/** Width of the index of letters. */
const INDEX = 130

export const sms_code_big = layout((v) => {
  const [width, height] = v([1920, 1000] as const, [2048, 1536] as const)
  // The argument is the strip left free at the right. On wide screens row(INDEX) is 1920 - 130 =
  // 1790 wide and row(0) takes all 1920; it must match the right inset of the list that uses it.
  const row = (right: number) =>
    box(
      { width: width - right, height: ROW },
      image({
        name: 'imgBg',
        skin: 'pages/new_login/assets/img_bg_4.png',
        sizeGrid: gridOf('row'),
        left: 24,
        right: 24,
        height: ROW,
      }),
      label({ ...words, name: 'labName', left: 70, width: 900 }),
      label({ ...words, name: 'labSMS', right: 70, width: 240, align: 'right' }),
    )
  // Shared by the three lists. The index sets left back to undefined, so that its right edge and
  // width place it instead of both sides. On wide screens 1000 - 138 = 862 remain below the bar,
  // enough for 23 letters of 37 (851); on pads 1398 remain, enough for 23 of 60 (1380).
  const under = { top: BAR, bottom: 0, left: 0, vScrollBarSkin: '' }
  return view(
    { width, height, ...FULL },
    image({ skin: 'pages/new_login/assets/img_12.png', sizeGrid: '20,20,20,20', ...FULL }),
    list({ ...under, var: 'listArea', right: INDEX }, row(INDEX)),
    list(
      { ...under, var: 'listCh', elasticEnabled: false, left: undefined, right: 0, width: INDEX },
      box(
        { width: INDEX, height: v(37, 60) },
        image({ name: 'imgBg', ...FULL }),
        label({
          ...words,
          name: 'labelCh',
          fontSize: v(26, 32),
          align: 'center',
          height: v(37, 60),
          left: 0,
          right: 0,
        }),
      ),
    ),
    list({ ...under, var: 'listFind', right: 0, visible: false }, row(0)),
    box(
      { var: 'boxFindNo', centerX: 0, centerY: 60, width: 1100, height: 460, visible: false },
      image({ skin: 'pages/main_ui/assets/img_icon_14.png', centerX: 0, width: 280, height: 280 }),
      label({
        var: 'labfindNo',
        font: FONT,
        fontSize: 36,
        color: SOFT,
        align: 'center',
        wordWrap: true,
        width: 1100,
        y: 310,
      }),
    ),
    box(
      { var: 'boxFind', left: 0, right: 0, height: BAR },
      image({ skin: 'pages/new_login/assets/img_find_bar.png', sizeGrid: '10,10,24,10', ...FULL }),
      box(
        { var: 'btnBack', width: 150, height: BAR },
        image({
          runtime: ImageRunTime,
          skin: 'pages/main_ui/assets/btn_left.png',
          x: 80,
          y: 66,
          width: 100,
          height: 100,
        }),
      ),
      image({
        skin: 'pages/new_login/assets/img_input_2.png',
        sizeGrid: gridOf('field'),
        left: 160,
        right: 260,
        y: 16,
        height: 100,
      }),
      textInput({
        var: 'findInput',
        prompt: '搜索区号',
        font: FONT,
        fontSize: 36,
        color: INK,
        promptColor: '#9AABB3',
        left: 216,
        right: 380,
        y: 16,
        height: 100,
      }),
      box(
        { var: 'btnClear', right: 264, y: 16, width: 100, height: 100 },
        image({
          runtime: ImageRunTime,
          skin: 'pages/main_ui/assets/img_close2.png',
          x: 50,
          y: 50,
          width: 64,
          height: 64,
        }),
      ),
      box(
        { var: 'btnFind', right: 30, y: 16, width: 210, height: 100 },
        image({ skin: 'pages/new_login/assets/img_find.png', ...FULL }),
        label({
          text: '搜索',
          font: FONT,
          fontSize: 42,
          color: '#FFFFFF',
          stroke: 7,
          strokeColor: '#149D7D',
          centerX: 0,
          centerY: -4,
        }),
      ),
    ),
  )
})

/**
 * The index replaces fontSize and height, as its cells are lower than ROW. Without "as const" the
 * type of valign would widen from 'middle' to string.
 */
const words = { font: FONT, fontSize: 32, color: INK, height: ROW, valign: 'middle' as const }
