/*
 * Lays out the agreement that has to be accepted or refused before use. The terms helper is called
 * twice for the same place, once with the home text, which is visible, and once with the overseas
 * text, which is hidden; each call gets names of its own, so that both sets of links can be told
 * apart. A hidden line below offers the way to the overseas version, and two buttons at the bottom
 * give the answer.
 */
import { gridOf } from '../../component/look/controls'
import { veil } from '../../component/look/note'
import { FULL, stageOf } from '../../component/look/page'
import { FONT, INK, SOFT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, hbox, image, label, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { link, type Sized, sized, words } from './parts'

/**
 * Width of the panel before scaling. The boxes inside repeat it, so what is centred in them is
 * centred on the panel too.
 */
const WIDTH = 1100

/**
 * Has to fit in three lines: at 36 with a leading of 16 these take about 156, and the first row of
 * links begins at 186. A fourth line would run into it.
 */
const HOME =
  '欢迎您和孩子使用本产品！孩子使用前，请您作为监护人仔细阅读下面的协议，了解我们如何收集、使用和保护个人信息，以及您和孩子享有的权利。'
const OVERSEAS =
  '欢迎海外的您和孩子使用本产品！孩子使用前，请您作为监护人仔细阅读下面的海外版协议，了解我们如何按照所在地区的法律收集、使用和保护信息。'
/**
 * Quotes the words on the img_agree button, so both have to change together. Both versions of the
 * terms end with it.
 */
const AGREE = '点击“同意并使用”，即表示您已阅读并同意以上全部内容。'

/** What is agreed to, and the ways to its documents. */
const terms = <
  const B extends string,
  const U extends string,
  const P extends string,
  const C extends string,
  const F extends string,
>(
  u: Sized,
  text: string,
  names: { box: B; user: U; privacy: P; children: C; filing: F },
  visible: boolean,
) =>
  box(
    { var: names.box, y: 100, width: u(WIDTH), height: u(460), visible },
    label({ ...paragraph(u), text }),
    hbox(
      { centerX: 0, y: u(186) },
      link(u, names.user, '《用户协议》', 38),
      link(u, names.privacy, '《隐私协议》', 38),
    ),
    hbox(
      { centerX: 0, y: u(258) },
      link(u, names.children, '《儿童隐私协议政策》', 38),
      link(u, names.filing, '《备案公示文件》', 38),
    ),
    label({ ...paragraph(u), text: AGREE, fontSize: u(32), color: SOFT, align: 'center', y: u(346) }),
  )

/**
 * Leaves 60 free on either side of the text. Callers spread it first and put their own keys after
 * it, since later keys win: the closing line replaces fontSize and color that way.
 */
const paragraph = (u: Sized) => ({
  font: FONT,
  fontSize: u(36),
  leading: u(16),
  color: INK as string,
  wordWrap: true,
  width: u(WIDTH - 120),
  centerX: 0,
})

/**
 * The builder uses `choice`, a const declared further down, so it may run only once the whole
 * module has been evaluated.
 */
export const login_user_agreement = layout((v) => {
  const u = sized(v(0.92, 1.1))
  return view(
    stageOf(v),
    image(veil),
    box(
      { runtime: FitBox, centerX: 0, centerY: 0, width: u(WIDTH), height: u(980) },
      image({ skin: 'pages/new_login/assets/img_bg_agreement.png', sizeGrid: gridOf('board'), ...FULL }),
      image({
        var: 'img_title',
        skin: 'pages/new_login/assets/img_title.png',
        anchorX: 0.5,
        anchorY: 0.5,
        x: u(WIDTH / 2),
        y: u(92),
        width: u(130),
        height: u(130),
      }),
      image({
        var: 'imgHead',
        skin: 'pages/new_login/assets/img_1.png',
        centerX: 0,
        y: u(160),
        width: u(760),
        height: u(90),
      }),
      box(
        { y: u(216), width: u(WIDTH), height: u(640) },
        terms(
          u,
          HOME,
          {
            box: 'boxGn',
            user: 'lab_user',
            privacy: 'lab_privacy',
            children: 'lab_children',
            filing: 'lab_publicity1',
          },
          true,
        ),
        terms(
          u,
          OVERSEAS,
          { box: 'boxHw', user: 'labOpen1', privacy: 'labOpen2', children: 'labOpen3', filing: 'lab_publicity2' },
          false,
        ),
        box(
          { var: 'boxHideLabel', y: u(518), width: u(WIDTH), height: u(80), visible: false },
          hbox(
            { centerX: 0 },
            words(u, '如果您是'),
            label({
              var: 'labHaiOut',
              text: '海外用户',
              font: FONT,
              fontSize: u(34),
              color: INK,
              height: u(80),
              valign: 'middle',
            }),
            words(u, '，请点击'),
            link(u, 'labHere', '这里'),
          ),
        ),
      ),
      choice(u, 'img_disagree', '不同意并退出', 300, 'img_unagree', '#98A3AB'),
      choice(u, 'img_agree', '同意并使用', 800, 'img_agree', '#EF713A'),
    ),
  )
})

/**
 * x and y are the button's middle: 300 and 800 at a width of 440 span 80 to 520 and 580 to 1020,
 * which leaves 80 at both edges of the panel. The picture is passed apart from the name because
 * the two differ for img_disagree, whose file is img_unagree.
 */
const choice = <const N extends string>(u: Sized, name: N, text: string, x: number, skin: string, outline: string) =>
  image(
    {
      var: name,
      final: true,
      runtime: ImageRunTime,
      skin: `pages/new_login/assets/${skin}.png`,
      x: u(x),
      y: u(880),
      width: u(440),
      height: u(121),
    },
    label({
      text,
      font: FONT,
      fontSize: u(46),
      color: '#FFFFFF',
      stroke: u(8),
      strokeColor: outline,
      centerX: 0,
      centerY: u(-5),
    }),
  )
