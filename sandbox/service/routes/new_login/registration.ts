/*
 * Lets somebody without a login get into an account by phone: it adds a child for a new number,
 * sets a forgotten password, or ties another login to a known number. One set of paths takes plain
 * fields, the other ciphered ones, and both end in the same childOf, addChild and signedIn. The
 * routes change the family in place, and service.ts saves the world once a route has returned.
 */
import { addChild, childOf, signedIn, wrongCode } from '../../phones'
import { type Answer, type Ask, ok, open, refuse, routes } from '../../route'

interface AtHome {
  mobile: string
  smsCode?: string
  verificationCode?: string
  password?: string
}

interface Abroad {
  mobileCipher: string
  smsCodeCipher?: string
  verificationCodeCipher?: string
  verificationCodeToken?: string
  passwordCipher: string
}

const NOBODY = '对不起，当前手机暂无注册账号，无法找回密码。'

/** Binds a WeChat or Apple login to the account of a phone. */
const bind = open(({ family, body: { mobile, smsCode, verificationCode } }: Ask<AtHome, unknown>) => {
  const child = childOf(family, mobile)
  // The code is judged first, so a wrong code hides whether the number is known. An empty smsCode
  // does not fall back to verificationCode; only a missing or null one does.
  return wrongCode(smsCode ?? verificationCode) ?? (child ? signedIn(child) : refuse(204, '该手机号尚未注册'))
})

/** Abroad a code also has a proof, and its refusals have numbers of their own. */
const checked = (answer: (ask: Ask<Abroad, unknown>) => Answer) =>
  open((ask: Ask<Abroad, unknown>) => {
    const { smsCodeCipher, verificationCodeCipher, verificationCodeToken } = ask.body
    // A missing or empty proof counts as a wrong code, and whatever wrongCode answered is replaced
    // by 4006.
    const isWrong = wrongCode(smsCodeCipher ?? verificationCodeCipher) || !verificationCodeToken
    return isWrong ? refuse(4006, '账号或验证码有误') : answer(ask)
  })

const bindAbroad = checked(({ family, body }) => {
  const child = childOf(family, body.mobileCipher)
  return child ? signedIn(child) : refuse(204, '该手机号尚未注册')
})

export default routes({
  'api_index.php/index/account/register': open(({ family, body }: Ask<AtHome, unknown>) => {
    const wrong = wrongCode(body.smsCode)
    if (wrong) return wrong
    // addChild runs only when the number has no child yet, which keeps one number from being added
    // twice.
    return childOf(family, body.mobile)
      ? refuse(10007, '该手机号已注册，请直接登录')
      : signedIn(addChild(family, body.mobile))
  }),
  'api_index.php/index/publics/findPassword': open(({ family, body }: Ask<AtHome, unknown>) => {
    const child = childOf(family, body.mobile)
    // Here the phone comes before the code, unlike in register: an unknown number gets 204 even
    // with a wrong code.
    if (!child) return refuse(204, NOBODY)
    const wrong = wrongCode(body.smsCode)
    if (wrong) return wrong
    // The password belongs to the family, not to one child. A body without one leaves the old
    // password and still signs in.
    family.password = body.password ?? family.password
    return signedIn(child, '密码修改成功')
  }),
  'api_index.php/index/account/wxOpenPlatformBind': bind,
  'route_student/login/appleBind': bind,

  'api/aic-student/client-api/login/isRegistered': open(({ family, body }: Ask<Abroad, unknown>) =>
    ok({ isRegistered: !!childOf(family, body.mobileCipher) }),
  ),
  'api/aic-student/client-api/login/verifyCodeRegister': checked(({ family, body }) =>
    childOf(family, body.mobileCipher)
      ? refuse(4009, '该手机号已注册，请直接登录')
      : signedIn(addChild(family, body.mobileCipher)),
  ),
  'api/aic-student/client-api/login/forgotPassword': checked(({ family, body }) => {
    const child = childOf(family, body.mobileCipher)
    if (!child) return refuse(204, '该手机号尚未注册')
    family.password = body.passwordCipher
    return signedIn(child, '密码修改成功')
  }),
  'api/aic-student/client-api/login/wechatBind': bindAbroad,
  'api/aic-student/client-api/login/appleBind': bindAbroad,
})
