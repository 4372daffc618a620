import type { BINDING_TYPE, E_LOGIN_TIP } from '../../common/login'
import { opens } from '../../core/layout/opens'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import type { Identity } from '../new_login/bind'

const { STATIC_BACK, LAYER_1, LAYER_2, TIPS } = E_UI_TYPE

const model = 'new_login'
const MAIN = 'pages/main_ui/assets.atlas'
const LOGIN = 'pages/new_login/assets.atlas'
/** The scene behind the forms. */
export const SIGN_IN = ['pages/main_ui/bg/img_03_ipad.png']

/** Whoever opened it waits for the answer. */
const question = { model, type: TIPS, isQuestion: true }

/** What the dialog says. */
export interface CommonTip {
  type?: E_LOGIN_TIP
  title?: string
  msg?: string
}

/** A phone without an account. */
export interface PhoneToRegister {
  areaCode?: string
  mobileCipher?: string
}

export const new_login = {
  login_view: opens({ model, type: STATIC_BACK, atlas: [MAIN, LOGIN], playTrans: true }),
  guide_view: opens({ model, type: STATIC_BACK, zOrder: -1 }),
  change_password: opens({ model, type: LAYER_2, atlas: [MAIN, LOGIN] }),
  sign_in_accounts: opens({ model, type: LAYER_2, atlas: [MAIN, LOGIN] }),
  /** A WeChat or Apple login without an account, and which of the two. */
  binding_phone: opens<[who: Identity, type: BINDING_TYPE]>({
    model,
    type: LAYER_1,
    atlas: [MAIN, LOGIN],
    image: SIGN_IN,
  }),
  sign_in_phone: opens<PhoneToRegister>({ ...question, type: LAYER_2, atlas: [MAIN, LOGIN] }),
  /** The dial codes: a table of its own, or a box at a point of the stage. */
  sms_code_big: opens({ model, type: TIPS, atlas: [LOGIN] }),
  sms_code_select: opens<{ x?: number; y?: number }>({ model, type: TIPS, atlas: [LOGIN] }),
  /** A puzzle to solve; takes the service's message. */
  login_verify: opens<[msg: string]>({ ...question, atlas: [MAIN, LOGIN] }),
  common_tips: opens<CommonTip>({ ...question, atlas: [MAIN] }),
  /** No account has this phone; tells whether a password was wrong, or the code. */
  sign_in_tips: opens<{ isPassword?: boolean }>({ ...question, atlas: [MAIN] }),
  /** The child is signed in whether it reads this or not. */
  sign_in_success_tips: opens({ model, type: TIPS, atlas: [MAIN], comesByItself: true }),
  login_user_agreement: opens({ model, type: TIPS, atlas: [MAIN, LOGIN] }),
}
