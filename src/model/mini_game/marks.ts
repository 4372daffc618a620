import { CGameInfo } from './CGameInfo'

/** Whether the server has noted something for the child; `unknown` if it can't be asked. */
export async function isMarked(name: string, subject: string, unknown = false): Promise<boolean> {
  try {
    return !!(await CGameInfo.instance().pk.getMarkFlag(name, subject)).respData
  } catch {
    return unknown
  }
}

/** Has it noted. Nobody waits for that. */
export function mark(name: string, subject: string, value: unknown = true) {
  CGameInfo.instance()
    .pk.setMarkFlag(name, value, subject)
    .catch(() => {})
}
