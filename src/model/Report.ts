import { pause } from '../core/tools/at_most'
import { isRefused } from './answers'
import { claim } from './claim'
import { whileHere } from './while_here'

/** Ms before each further try to tell a server that hasn't heard. */
const AGAIN = [10_000, 30_000, 60_000]

/** What the server must hear, such as the end of a match: it is on its way once at a time, whoever sends it. */
export class Report<Answer> {
  private sending: Promise<Answer | undefined> | undefined
  private waiting: Promise<boolean> | undefined

  /** `post` sends it. If it `isQuiet`, nobody is told that it failed. `isDone` is as for `claim`. */
  constructor(
    private readonly post: (isQuiet: boolean) => Promise<Answer>,
    private readonly isDone?: () => Promise<boolean>,
  ) {}

  /** Gives what the server says of it; nothing if it had heard of it before, and only its answer got lost. */
  send(isQuiet = false): Promise<Answer | undefined> {
    this.sending ??= claim(() => this.post(isQuiet), this.isDone).catch((error) => {
      this.sending = undefined
      throw error
    })
    return this.sending
  }

  /** Sends it again in the background. Tells whether the server has taken it. */
  sendLater(): Promise<boolean> {
    this.waiting ??= this.sendUntilHeard().finally(() => (this.waiting = undefined))
    return this.waiting
  }

  /** Until the server has answered, or the child has left. */
  private async sendUntilHeard(): Promise<boolean> {
    for (const ms of AGAIN) {
      await whileHere(pause(ms))
      try {
        await this.send(true)
        return true
      } catch (error) {
        if (isRefused(error)) return false
      }
    }
    return false
  }
}
