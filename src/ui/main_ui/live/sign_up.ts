/*
 * Lays out the dialogs of a lesson sign-up: choosing a time, choosing a grade, confirming,
 * cancelling and telling the result. Most texts start empty and most states start hidden, in boxes
 * that share one place on a board, so the page has to fill them and show one state at a time. Both
 * lists are built from the same `row`. In `sign_cancel` go by the texts and not by the names:
 * `btnAgainThink` is the button that gives the lesson up, and `btnToSign` the one that keeps it.
 */
import { stretched } from '../../../component/look/controls'
import { answer, cross, note, sentence, veil } from '../../../component/look/note'
import { FULL, stageOf } from '../../../component/look/page'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK, SOFT } from '../../../component/look/words'
import { layout, type Pick } from '../../../core/layout/layout'
import { box, image, label, list, panel, view } from '../../../core/layout/makers'
import type { Tree } from '../../../core/layout/tree'
import { FitBox } from '../../../runtime/FitBox'

/**
 * The picture's panel covers x 50 to 630 and the right-hand column starts at 680. With a row's
 * width of 860 that column ends at 1540, 60 short of the board's edge.
 */
const BOARD = { width: 1600, height: 1060 }
/**
 * The width also sets the lists and the state boxes, so they change together. In the list of
 * times, four rows with three gaps of 16 take 576 and just fit its 580; in the list of grades a
 * fifth row is cut at 640, which hints that there is more to scroll.
 */
const ROW = { width: 860, height: 132 }
/**
 * Text style to be spread into a label. The colour is INK unless a second argument is given.
 */
const said = (fontSize: number, color = INK) => ({ font: FONT, fontSize, color }) as const

/** A board in the middle; wide screens show it smaller. */
const place = (v: Pick) => {
  // Only the horizontal place and the scale are settled here; each caller adds its own `y` or
  // `centerY`. As `anchorY` is 0.5, a caller's y means the middle of the board and not its top.
  const scale = v(0.8, 1)
  return { anchorX: 0.5, anchorY: 0.5, centerX: 0, scaleX: scale, scaleY: scale } as const
}

/** A line that can be chosen: the page draws its state. */
const row = (y: number, ...more: Tree[]): Tree =>
  view(
    ROW,
    image({ name: 'imgBg', ...stretched('row', 'white'), ...FULL }),
    image({ name: 'imgLeftCirel', x: 30, y: 34, width: 64, height: 64 }),
    label({ name: 'labDate', text: '', ...said(42), x: 126, y, width: 560, height: 50 }),
    ...more,
  )

/**
 * A remark at the end of a row, starting at 690, just past the date that ends at 686. The marks
 * for a full lesson and for a clash lie on the same spot and both start hidden, so at most one may
 * be shown in a row. They have a `name` and no `var`, because the list repeats the row and one
 * field couldn't stand for all copies.
 */
const mark = (name: string, text: string) =>
  label({ name, text, ...said(40, '#EF713A'), x: 690, y: 44, width: 150, align: 'center', visible: false })

/** Signs a child up for a lesson that very many take at once. */
export const big_live_sign = layout((v) =>
  view(
    stageOf(v),
    image(veil),
    box(
      { var: 'boxTween', runtime: FitBox, ...place(v), ...BOARD, y: 0 },
      image({ ...stretched('board', 'white'), ...FULL, mouseThrough: false }),
      panel(
        { var: 'panelImg', direction: 'y', vScrollBarSkin: '', x: 50, y: 60, width: 580, height: 930 },
        image({ var: 'imgOne', width: 580 }),
      ),
      label({ var: 'labSelStep', text: '', ...said(56), x: 680, y: 60 }),
      pressable('btnSelStep', '', {
        colour: 'white',
        label: 'labStepPle',
        x: 1320,
        y: 96,
        width: 420,
        height: 130,
        visible: false,
      }),
      label({ var: 'labSignTime', text: '', ...said(52), x: 680, y: 190, visible: false }),
      label({ var: 'labSignTimeAdd', text: '', ...said(52), x: 680, y: 280, visible: false }),
      box(
        { var: 'boxSign', x: 680, y: 180, width: ROW.width, height: 830, visible: false, mouseThrough: true },
        list(
          {
            var: 'mListTime',
            width: ROW.width,
            height: 580,
            repeatX: 1,
            spaceY: 16,
            vScrollBarSkin: '',
          },
          row(
            18,
            label({ name: 'labDateTwo', text: '', ...said(42), x: 126, y: 70, width: 560, height: 50 }),
            mark('imgFull', '已满'),
            mark('imgConflict', '有课啦'),
          ),
        ),
        label({ var: 'labRemainTime', text: '', ...said(44, SOFT), x: 0, y: 700 }),
        pressable('btnSigning', '我要报名', { colour: 'orange', x: 610, y: 722, width: 480, height: 166 }),
      ),
      box(
        { var: 'boxSignAfter', x: 680, y: 400, width: ROW.width, height: 600, visible: false, mouseThrough: true },
        label({ text: '已经报名啦，记得来上课哦！', ...said(50, '#189479'), y: 40 }),
        pressable('btnChangeTime', '更改时间', { colour: 'white', x: 190, y: 480, width: 380, height: 146 }),
        pressable('btnClose2', '知道啦', { colour: 'orange', x: 610, y: 480, width: 420, height: 166 }),
      ),
      box(
        { var: 'boxCourseEnd', x: 680, y: 400, width: ROW.width, height: 600, visible: false, mouseThrough: true },
        label({ text: '这次课程已经结束，下次再来吧！', ...said(50), y: 40 }),
        pressable('btnClose3', '知道啦', { colour: 'orange', x: 430, y: 480, width: 420, height: 166 }),
      ),
      cross('btnClose1', BOARD.width - 30, 30),
    ),
  ),
)

/** For which grade. */
export const select_step = layout((v) =>
  view(
    stageOf(v),
    image(veil),
    box(
      { runtime: FitBox, ...place(v), centerY: 0, width: 1000, height: 1040 },
      image({ ...stretched('board', 'white'), ...FULL, mouseThrough: false }),
      label({ text: '选择适用年级', ...said(64), centerX: 0, y: 54 }),
      list(
        {
          var: 'mListTime',
          x: 70,
          y: 164,
          width: ROW.width,
          height: 640,
          repeatX: 1,
          spaceY: 14,
          vScrollBarSkin: '',
          visible: false,
        },
        row(
          42,
          label({ name: 'imgTui', text: '推荐', ...said(40, '#EF713A'), x: 690, y: 42, width: 150, align: 'center' }),
        ),
      ),
      pressable('btnClose2', '确定', { colour: 'orange', x: 500, y: 914, width: 480, height: 166 }),
      cross('btnClose1', 970, 30),
    ),
  ),
)

/** What the child is about to sign up for. */
export const sign_yes = layout((v) =>
  note(
    v,
    { who: 'fox', go: ['btnToSign', '确认报名'], later: ['btnAgainThink', '再想想'], final: 'go', close: 'btnClose' },
    sentence(['htmMy1', ''], { y: 24, width: 1040, height: 110, fontSize: 56 }),
    sentence(['labCourseDate', ''], { y: 140, height: 66, fontSize: 48 }),
    sentence(['labAddTime', ''], { y: 214, height: 66, fontSize: 48 }),
    sentence(['labFeeClassHour', ''], { y: 300, height: 60, fontSize: 44 }),
  ),
)

/** Another time can be chosen only after the first was given up. */
export const sign_cancel = layout((v) =>
  note(
    v,
    { who: 'panda', close: 'btnClose' },
    box(
      { var: 'boxCacel', mouseThrough: true },
      sentence('更改时间要先取消报名，\n确定取消吗？', { y: 60, height: 300 }),
      answer('btnAgainThink', '取消报名', { x: -220, final: true }),
      pressable('btnToSign', '先不取消', { colour: 'white', x: 350, y: 484, width: 400, height: 140 }),
    ),
    box(
      { var: 'boxCacelEnd', alpha: 0, visible: false, mouseThrough: true },
      sentence('已经取消啦，\n可以重新选择时间报名。', { y: 60, height: 300 }),
      answer('btnCloseTwo', '知道啦'),
    ),
  ),
)

/**
 * Size of the board and of each message box on it, so a text stands in the same place whichever
 * message is shown.
 */
const TIPS = { width: 880, height: 640 }

/** What came of a step of the sign-up. */
export const big_live_tixing_tips = layout({
  // Only a pad version is given, so the numbers are fixed and none is chosen through a `Pick`.
  pad: () => {
    // Centres the text in an area from y 90 to 390, so a short one stands around y 240 and keeps
    // clear of the extra line that may begin at 350.
    const words = (text: string) =>
      label({
        text,
        ...said(54),
        x: 60,
        y: 90,
        width: TIPS.width - 120,
        height: 300,
        leading: 18,
        align: 'center',
        valign: 'middle',
        wordWrap: true,
      })
    // One whole message as a hidden box, with the text in its child. `txt_teacher` is made here
    // too, so in spite of its prefix it is a box and has no text of its own. `N` keeps the exact
    // name in the type.
    const notice = <const N extends string>(name: N, text: string) =>
      box({ var: name, ...TIPS, visible: false, mouseThrough: true }, words(text))
    // A second, smaller line that starts empty and is filled with details of the result. It lies
    // inside a message's box and therefore appears and vanishes with it.
    const more = <const N extends string>(name: N) =>
      label({
        var: name,
        text: '',
        ...said(40, SOFT),
        x: 50,
        y: 350,
        width: TIPS.width - 100,
        height: 90,
        align: 'center',
        wordWrap: true,
      })
    // The name is both the variable and the picture's file name, so renaming one needs the other
    // renamed too. At y -176 and 214 high, a face overlaps the board by 38 and looks out over its
    // top. The three share one place, so only one should be visible.
    const face = <const N extends string>(name: N) =>
      image({
        var: name,
        skin: `pages/main_ui/live/${name}.png`,
        visible: false,
        centerX: 0,
        y: -176,
        width: 240,
        height: 214,
      })
    // The board stands 60 below the middle to leave room for the face above it. Its picture comes
    // first, so that faces and messages are drawn over it. The button and the cross belong to the
    // board and not to a message, so they serve whichever one is shown.
    return view(
      { width: 2048, height: 1536, ...FULL },
      image(veil),
      box(
        { var: 'boxScale', runtime: FitBox, ...TIPS, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 60 },
        image({ var: 'img_bg', ...stretched('board', 'white'), ...FULL, mouseThrough: false }),
        face('img_biyan'),
        face('img_jingya'),
        face('img_shangxin'),
        box(
          { var: 'box_succBm', ...TIPS, visible: false, mouseThrough: true },
          words('报名成功啦！'),
          more('labBmTime'),
        ),
        notice('txt_teacher', '上课信息有变化，请留意老师的通知'),
        box(
          { var: 'box_wufaduihuankecheng', ...TIPS, visible: false, mouseThrough: true },
          words('这次没有报上名'),
          more('txt_keshi'),
        ),
        notice('box_pleaseKktime', '请先选择上课时间'),
        notice('box_qingxuanzenianji', '请先选择年级'),
        notice('box_jijiangshagnketingzhibaoming', '马上就要上课，报名已经停止啦'),
        notice('box_zanwukecheng', '现在还没有直播课，过几天再来看看吧'),
        pressable('btn_know', '知道啦', { colour: 'orange', x: TIPS.width / 2, y: 528, width: 440, height: 160 }),
        cross('btn_close', TIPS.width - 30, 30),
      ),
    )
  },
})
