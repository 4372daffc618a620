import { isRefused, replyOf } from '../../../model/ask'

/** What the mall's server said when it refused something; it has a field of its own for that. */
export const whyNot = (error: unknown): string => {
  const { errorMsg, msg } = replyOf(error) as { errorMsg?: string; msg?: string }
  return (isRefused(error) && (errorMsg || msg)) || '网络不太好，请稍后再试一次吧'
}
