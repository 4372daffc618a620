import { E_ERROR_CODE_ABROAD as E } from '../../common/login'
import { warn } from '../../core/tools/log'
import { onShowTips } from '../../core/tools/overlays'
import { replyOf } from './accounts'
import { TipTool } from './TipTool'

/**
 * Says why the service abroad refused a form, and offers what helps. `clear` empties the form. With the `request` that
 * failed, a phone without an account can get one from it; that takes the proof of a code.
 */
export function errorSmsLoginFailAbroad(error: unknown, clear: () => void, request?: Record<string, unknown>) {
  const reply = replyOf(error)
  if (!reply) {
    warn(`网络请求catch ${(error as Error).stack}`)
    return onShowTips('网络请求错误')
  }
  const { code, msg = '' } = reply
  const answers: Partial<Record<number, () => void>> = {
    [E.NO_REGISTER]: () => (request ? TipTool.noSignTipPhone(clear, request) : TipTool.noSignTip(clear)),
    [E.ACCOUNT_OR_CODE_WRONG]: () => TipTool.loginFailBySmsCode(clear),
    [E.ACCOUNT_OR_PASSWORD_WRONG]: () => TipTool.loginFailByPassword(clear),
    [E.NOT_ALLOW_OVERSEA]: () => TipTool.limitAccountLogin(clear),
    [E.NOT_ALLOW_REGISTER_OVERSEA]: () => TipTool.limitAccountRegist(clear),
    [E.HAS_REGISTER]: () => onShowTips(msg),
  }
  const answer = answers[Number(code)]
  if (answer) answer()
  else onShowTips(`失败返回码:${code} 错误信息：${msg}`)
}
