import { addChild, childOf, signedIn, wrongCode } from '../../phones'
import { type Ask, ok, open, refuse, routes } from '../../route'

interface AtHome {
  /** 1 with a password, 2 with a code. */
  loginType: number
  mobile: string
  smsCode?: string
  password?: string
}

interface Abroad {
  mobileCipher: string
  smsCodeCipher?: string
  passwordCipher?: string
}

const NOBODY = '该手机号尚未注册'

/** A code is on its way. The shell lists the request; every code but 0000 is right. */
const sent = open(() => ok({ verificationCodeToken: 'proof-of-the-code' }, { msg: '验证码已发送' }))

export default routes({
  'api_index.php/index/sms/sendCode': sent,
  'api_index.php/index/sms/sends': sent,
  'api/aic-student/client-api/login/sendCode': sent,

  'api_index.php/index/account/login': open(({ family, body }: Ask<AtHome, unknown>) => {
    const child = childOf(family, body.mobile)
    // The button says "sign in or register": who proves a new number by its code has an account from then on.
    if (Number(body.loginType) === 2) return wrongCode(body.smsCode) ?? signedIn(child ?? addChild(family, body.mobile))
    if (!child) return refuse(204, NOBODY)
    return body.password === family.password ? signedIn(child) : refuse(201, '账号或密码错误')
  }),
  'api/aic-student/client-api/login/verifyCodeLogin': open(({ family, body }: Ask<Abroad, unknown>) => {
    if (wrongCode(body.smsCodeCipher)) return refuse(4006, '账号或验证码有误')
    return signedIn(childOf(family, body.mobileCipher) ?? addChild(family, body.mobileCipher))
  }),
  'api/aic-student/client-api/login/passwordLogin': open(({ family, body }: Ask<Abroad, unknown>) => {
    const child = childOf(family, body.mobileCipher)
    if (!child) return refuse(204, NOBODY)
    return body.passwordCipher === family.password ? signedIn(child) : refuse(4005, '账号或密码有误')
  }),
  'api/aic-student/client-api/login/ipInfo': open(() => ok({ areaCode: '65' })),
  'api_index.php/index/publics/clickLoginStatus': open(() => ok({ status: 0 })),
  'api_index.php/student/data_point/checkDeviceStartApp': open(() => ok({ isFirst: 0 })),
})
