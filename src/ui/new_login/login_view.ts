import { gridOf } from '../../component/look/controls'
import { FULL, stageOf } from '../../component/look/page'
import { FONT, SOFT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, hbox, image, label, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import {
  action,
  clear,
  codeRow,
  eye,
  link,
  passwordField,
  phoneRow,
  type Sized,
  sized,
  voiceLink,
  words,
} from './parts'

/** Where the form's rows begin, from the panel's upper edge. */
const ROW = { tabs: 58, phone: 184, second: 320, help: 442, login: 524, more: 666, terms: 734 }
/** The form's size; its fields leave an edge on both sides. */
const WIDTH = 1000
const HEIGHT = 846
const EDGE = 50

/** The door to the playground: a scene with the form on a panel that springs up in it. */
export const login_view = layout((v) => {
  const u = sized(v(0.62, 0.9, 0.806))
  return view(
    stageOf(v),
    // Where the scene is a small one it puts a still picture in its place.
    image({ var: 'imgBg', skin: `pages/main_ui/bg/img_login_bg${v('', '_ipad')}.jpg`, bottom: 0, centerX: 0 }),
    box({ var: 'boxBg', ...FULL }),
    box({ var: 'sprInfo', ...FULL }),
    image(
      {
        var: 'imgInfoBg',
        sizeGrid: gridOf('board'),
        x: v(1096, 1090, 1050),
        y: v(389, 583, 317),
        width: u(WIDTH),
        height: u(HEIGHT),
        anchorX: 0.5,
        anchorY: 0.294,
      },
      tabs(u),
      box(
        { x: u(EDGE), y: u(ROW.phone) },
        image({ var: 'imgPhoneBg' }, phoneRow(u, 'btnClosePhoneNum', '请输入手机号')),
        box(
          { var: 'boxTab0', width: u(WIDTH - EDGE * 2) },
          codeRow(u, ROW.second - ROW.phone),
          voiceLink(u, ROW.help - ROW.phone),
        ),
      ),
      box(
        { var: 'boxTab1', width: u(WIDTH) },
        passwordField(u, { y: ROW.second, width: 560 }),
        clear(u, 'btnPasswordClose', EDGE + 740, ROW.second + 60),
        eye(u, ROW.second),
        link(u, 'labelForgetPassword', '忘记密码', 34, { right: u(EDGE + 20), y: u(ROW.help) }),
      ),
      otherLogins(u),
      action(u, 'btnLogin', '登录/注册', { y: ROW.login, width: 520, label: 'labelLoain' }),
      spinner(u),
      link(u, 'labOnekeyLogin', '本机号码一键登录', 34, { centerX: 0, y: u(ROW.more) }),
      link(u, 'labSignInAcc', '注册新账号', 34, { centerX: 0, y: u(ROW.more) }),
      hbox(
        { var: 'labUserTips', centerX: 0, y: v(u(ROW.more) + 15, u(ROW.terms), u(ROW.more) + 20) },
        words(u, '登录即代表同意'),
        link(u, 'lab_agreemen', '《用户协议》'),
      ),
    ),
    image({ var: 'imgNoThrough', mouseThrough: false, ...FULL }),
    box({ var: 'sprLeave', ...FULL }),
  )
})

/** Turns beside the button while a sign-in is under way. */
const spinner = (u: Sized) =>
  image({
    var: 'imgLoad',
    skin: 'pages/new_login/assets/img_load.png',
    anchorX: 0.5,
    anchorY: 0.5,
    x: u(WIDTH / 2 + 330),
    y: u(ROW.login + 70),
    width: u(96),
    height: u(96),
  })

/** The chosen tab has a pill; the others' lie there unseen, so that they can be tapped. */
const tabs = (u: Sized) =>
  box(
    { y: u(ROW.tabs) },
    image({
      var: 'imgTabs',
      skin: 'pages/new_login/assets/img_tabs.png',
      sizeGrid: gridOf('field'),
      x: u(EDGE),
      width: u(WIDTH - EDGE * 2),
      height: u(104),
    }),
    tab(u, 0, 'imgSelect0', 'labTip0', '验证码登录'),
    tab(u, 1, 'imgSelect1', 'labTip1', '密码登录'),
    tab(u, 2, 'imgSelect2', 'labTip2', '微信登录'),
  )

const tab = <const I extends string, const L extends string>(u: Sized, i: number, name: I, tip: L, text: string) =>
  box(
    {},
    image({
      var: name,
      skin: 'pages/new_login/assets/img_tab.png',
      sizeGrid: gridOf('badge'),
      x: u(EDGE + ((WIDTH - EDGE * 2) / 3) * i),
      width: u((WIDTH - EDGE * 2) / 3),
      height: u(104),
    }),
    label({
      var: tip,
      text,
      font: FONT,
      fontSize: u(40),
      align: 'center',
      valign: 'middle',
      x: u(EDGE + ((WIDTH - EDGE * 2) / 3) * i),
      width: u((WIDTH - EDGE * 2) / 3),
      height: u(100),
    }),
  )

/** Logins of others that the host asks: one icon each, or a single one in the middle. */
const otherLogins = (u: Sized) => {
  const icon = { runtime: ImageRunTime, y: u(420), width: u(230), height: u(230) }
  return box(
    { var: 'boxTab2' },
    label({
      var: 'lab_otherLogin',
      text: '点一下图标就能登录',
      font: FONT,
      fontSize: u(40),
      color: SOFT,
      anchorX: 0.5,
      x: u(WIDTH / 2),
      y: u(216),
    }),
    image({ ...icon, var: 'img_wechat', skin: 'pages/new_login/assets/img_wechat.png', x: u(WIDTH / 2 - 170) }),
    image({ ...icon, var: 'img_apple', skin: 'pages/new_login/assets/img_apple.png', x: u(WIDTH / 2 + 170) }),
  )
}
