import { xs } from '../../core/request/xs'
import { onHideLoading, onShowTips } from '../../core/tools/overlays'
import type { ServerReply } from '../../terrok/request/envelope'
import { whileHere } from '../while_here'

/** Whether the pet's data were moved to the new playground. */
export enum E_STATUS {
  /** There was nothing to move. */
  NEW_USER = 0,
  END = 1,
  /** The child must agree first. */
  WAIT = 2,
}

/** The pet. */
export class qlInfo {
  private mLevel: number | undefined
  private mMigrateTime: number | undefined

  /** Whether the pet can be visited. The child is told if that can't be asked. */
  async checkStatus(): Promise<E_STATUS> {
    try {
      const { respData } = await whileHere(
        xs.reqProto<{ status: E_STATUS; migratedTime?: number }>({ proto: '/app/trans/status' }),
      )
      this.mMigrateTime = respData.migratedTime
      onHideLoading()
      return respData.status
    } catch (error) {
      const { code, msg } = replyOf(error)
      onShowTips(code && msg ? msg : '请检查您的网络!')
      throw error
    }
  }

  /** Asks how far the pet has grown; `getLevel` has it then. */
  async reqLevel() {
    try {
      this.mLevel = (await whileHere(xs.reqProto<{ level: number }>({ proto: 'app/sprite/level' }))).respData.level
    } catch (error) {
      const { msg } = replyOf(error)
      if (msg) onShowTips(msg)
      throw error
    } finally {
      onHideLoading()
    }
  }

  getLevel = () => this.mLevel

  /** When its data were moved, in seconds. */
  getMigrateTime = () => this.mMigrateTime
}

/** Nothing of it if nobody answered. */
const replyOf = (error: unknown) => (error as { data?: ServerReply }).data ?? ({} as Partial<ServerReply>)
