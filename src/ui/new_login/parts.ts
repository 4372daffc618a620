import { gridOf } from '../../component/look/controls'
import { FULL } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, SOFT } from '../../component/look/words'
import { box, hbox, image, label, rect, textInput } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { text_input } from '../../runtime/text_input'

/** Colours of words that can be tapped, and of those that say what to type. */
export const LINK = '#2E8FE0'
const HINT = '#9AABB3'

/** The account pages are measured for pads; each variant draws all of it by one factor larger or smaller. */
export type Sized = (pixels: number) => number
export const sized =
  (factor: number): Sized =>
  (pixels) =>
    Math.round(pixels * factor)

/** Width of a form's fields, and the free edge beside them on the panel. */
const WIDTH = 900
const EDGE = 50

/** Where a form's rows begin, from the panel's top. */
export const ROW = { phone: 150, code: 286, voice: 406, password: 480, consent: 612, action: 714 }

/** The round way back in the upper left corner. */
export const closeButton = (u: Sized) =>
  image({
    var: 'btnClose',
    runtime: ImageRunTime,
    skin: 'pages/main_ui/assets/img_icon_3.png',
    x: u(125),
    y: u(119),
    width: u(135),
    height: u(135),
  })

/** The board of a form. The title's picture looks over its upper edge. */
export const panel = (u: Sized, title: string) =>
  [
    image({ skin: 'pages/main_ui/assets/img_bg_15.png', sizeGrid: gridOf('board'), ...FULL }),
    image({ skin: title, centerX: 0, y: u(-184), width: u(560), height: u(320) }),
  ] as const

/** Filled buttons, and the colour that each is drawn in. */
export const FILLED = {
  go: { skin: 'pages/main_ui/assets/btn_1.png', colour: 'orange' },
  off: { skin: 'pages/main_ui/assets/btn_2.png', colour: 'grey' },
  done: { skin: 'pages/main_ui/assets/btn_3.png', colour: 'green' },
} as const

/** A filled button and what it says. Without an `x` it stands in the middle of its parent. */
export const action = <const N extends string, const L extends string = never>(
  u: Sized,
  name: N,
  text: string,
  {
    y = ROW.action,
    x = undefined as number | undefined,
    width = 480,
    look = 'go' as keyof typeof FILLED,
    final = false,
    label = undefined as L | undefined,
  } = {},
) => {
  const height = width * 0.3
  return pressable(name, text, {
    ...FILLED[look],
    final,
    label,
    ...(x === undefined ? { centerX: 0 } : { x: u(x + width / 2) }),
    y: u(y + height / 2),
    width: u(width),
    height: u(height),
  })
}

/** Words that can be tapped, with room for a finger. */
export const link = <const N extends string>(u: Sized, name: N, text: string, fontSize = 34, place: Place = {}) =>
  label({ var: name, text, font: FONT, fontSize: u(fontSize), color: LINK, height: u(80), valign: 'middle', ...place })

type Place = Partial<Record<'x' | 'y' | 'right' | 'centerX' | 'height', number>>

/** Words beside them. */
export const words = (u: Sized, text: string, fontSize = 34) =>
  label({ text, font: FONT, fontSize: u(fontSize), color: SOFT, height: u(80), valign: 'middle' })

const field = { skin: 'pages/new_login/assets/img_input_2.png', sizeGrid: gridOf('field') }
const typed = (u: Sized) => ({
  font: FONT,
  fontSize: u(42),
  color: INK,
  promptColor: HINT,
  height: u(110),
  // A password's dots shrink towards the middle of their line.
  anchorY: 0.5,
  y: u(60),
})

/** A picture that says what belongs into a field. */
const sign = (u: Sized, name: string) =>
  image({ skin: `pages/new_login/assets/${name}.png`, x: u(36), centerY: 0, width: u(56), height: u(56) })

/** Empties a field. */
export const clear = <const N extends string>(u: Sized, name: N, x: number, y = 60) =>
  image({
    var: name,
    runtime: ImageRunTime,
    skin: 'pages/new_login/assets/img_delete2x.png',
    x: u(x),
    y: u(y),
    width: u(96),
    height: u(96),
    visible: false,
  })

/** A phone number with its dial code; `name` is what empties it. */
export const phoneRow = <const N extends string>(u: Sized, name: N, prompt = '输入手机号码') =>
  box(
    { width: u(WIDTH), height: u(120) },
    image({ ...field, ...FULL }),
    sign(u, 'img_phone'),
    box(
      { var: 'boxAreaHead', width: u(268), height: u(120) },
      label({
        var: 'labelCode',
        text: '+86',
        font: FONT,
        fontSize: u(40),
        color: INK,
        x: u(106),
        width: u(110),
        height: u(120),
        align: 'center',
        valign: 'middle',
      }),
      image({ skin: 'pages/new_login/assets/img_01.png', x: u(222), centerY: 0, width: u(28), height: u(28) }),
      image({ var: 'imgCode', ...FULL }),
    ),
    textInput({
      ...typed(u),
      var: 'txtNumber',
      runtime: text_input,
      prompt,
      x: u(290),
      width: u(500),
    }),
    clear(u, name, 842),
  )

/** The code that is sent to a phone, and the button that asks for it. */
export const codeRow = (u: Sized, y: number) =>
  box(
    { y: u(y), width: u(WIDTH), height: u(120) },
    image({ ...field, ...FULL }),
    sign(u, 'img_key'),
    textInput({
      ...typed(u),
      var: 'txtAuthCode',
      runtime: text_input,
      prompt: '输入验证码',
      x: u(116),
      width: u(330),
    }),
    clear(u, 'btnDeleteSMSCode', 500),
    image(
      {
        var: 'btnSMSCode',
        runtime: ImageRunTime,
        skin: 'pages/new_login/assets/img_rec3.png',
        sizeGrid: gridOf('button'),
        x: u(718),
        y: u(60),
        width: u(336),
        height: u(96),
      },
      label({
        var: 'labelSMSCode',
        text: '获取验证码',
        font: FONT,
        fontSize: u(36),
        color: '#40AE94',
        align: 'center',
        width: u(336),
        centerY: 0,
      }),
    ),
  )

/** Offers the code by a call, once the message has had its time. */
export const voiceLink = (u: Sized, y: number) =>
  label(
    {
      var: 'labVoiceTips',
      text: '收不到短信，试试',
      font: FONT,
      fontSize: u(32),
      color: SOFT,
      visible: false,
      right: u(210),
      y: u(y),
      height: u(74),
      valign: 'middle',
    },
    label({
      var: 'lab_voice_code',
      text: '语音验证码',
      font: FONT,
      fontSize: u(32),
      color: LINK,
      right: u(-190),
      width: u(182),
      height: u(74),
      valign: 'middle',
    }),
  )

/** A phone number with its dial code, and the code that is sent to it. */
export const phoneForm = (u: Sized) =>
  box(
    { x: u(EDGE), y: u(ROW.phone), width: u(WIDTH), height: u(ROW.password - ROW.phone) },
    phoneRow(u, 'btnDeletePhoneNum'),
    codeRow(u, ROW.code - ROW.phone),
    voiceLink(u, ROW.voice - ROW.phone),
  )

/** Says what a new password has to be. */
export const NEW_PASSWORD = '请输入6-16位新密码'

/** A password. At the right of it there is room for one control; one that is less wide leaves more. */
export const passwordField = (u: Sized, { prompt = '请输入密码', restrict = '', y = ROW.password, width = 650 } = {}) =>
  box(
    { x: u(EDGE), y: u(y), width: u(WIDTH), height: u(120) },
    image({ ...field, ...FULL }),
    sign(u, 'img_lock'),
    textInput({
      ...typed(u),
      var: 'txtPassword',
      runtime: text_input,
      type: 'password',
      prompt,
      restrict,
      x: u(116),
      width: u(width),
    }),
  )

/** Shows or hides the password beneath it. */
export const eye = (u: Sized, y = ROW.password) =>
  image(
    {
      var: 'btnBoolPassword',
      runtime: ImageRunTime,
      skin: 'pages/new_login/assets/img_visible_1.png',
      x: u(EDGE + 830),
      y: u(y + 60),
      width: u(72),
      height: u(72),
    },
    // All of the field's end, for a finger.
    rect({ renderType: 'hit', x: -u(26), y: -u(24), width: u(124), height: u(120) }),
  )

/** Empties the password. */
export const clearPassword = (u: Sized) => box({ x: u(EDGE), y: u(ROW.password) }, clear(u, 'btnDeletePassword', 842))

/** The box to tick before an account is made, and what is agreed to. */
export const consent = (u: Sized, y = ROW.consent) =>
  box(
    { x: u(EDGE), y: u(y), width: u(WIDTH), height: u(90) },
    hbox(
      { centerX: 0 },
      box(
        { var: 'imgUseAgreen', width: u(90), height: u(90) },
        image({ ...tick(u), var: 'imgUseAgreenNo', skin: 'pages/main_ui/assets/imgjyjw1.png' }),
        image({ ...tick(u), var: 'imgUseAgreenYes', skin: 'pages/main_ui/assets/img_succ.png', visible: false }),
      ),
      hbox(
        { var: 'labUserTipsAbroad', y: u(5) },
        words(u, '已阅读并同意'),
        link(u, 'labUserAgreen', '《用户协议》'),
        link(u, 'labUserPrivacy', '&《隐私协议》'),
      ),
    ),
    image(
      {
        var: 'imgNoUsetip',
        skin: 'pages/new_login/assets/img_use_tip.png',
        x: u(88),
        y: u(-92),
        width: u(520),
        height: u(110),
        visible: false,
      },
      label({
        text: '请先勾选同意后再进行注册',
        font: FONT,
        fontSize: u(34),
        color: '#FFFFFF',
        centerX: 0,
        y: u(24),
      }),
    ),
  )

const tick = (u: Sized) => ({ width: u(56), height: u(56), centerX: 0, centerY: 0 })

/** The small cross in the panel's corner, another way out. */
export const cross = <const N extends string>(u: Sized, name: N) =>
  image({
    var: name,
    runtime: ImageRunTime,
    skin: 'pages/main_ui/assets/img_close.png',
    right: u(-8),
    top: u(-8),
    width: u(100),
    height: u(100),
  })
