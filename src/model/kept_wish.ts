import { clock } from '../clock/clock'
import { ofChild } from '../core/session/of_child'

const KEY = 'fetch_wish'
/** Ms after which the child no longer waits. */
const LASTS = 10 * 60_000

/** Notes where the child wants to go once the host has fetched packages: it may end the client meanwhile. */
export const keepWish = (what: string) => void ofChild.run.write(KEY, { what, at: clock.now() })

export const forgetWish = () => void ofChild.run.forget(KEY)

/** What the child was waiting for when the host ended the client. */
export async function keptWish(): Promise<string | undefined> {
  const wish = await ofChild.run.read<{ what: string; at: number }>(KEY)
  return wish && clock.now() - wish.at < LASTS ? wish.what : undefined
}
