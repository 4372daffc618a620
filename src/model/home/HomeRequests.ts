import { REQ_GET_STUDENT_CONTENT } from '../../common/request_paths'
import { HttpUtils } from '../../core/request/HttpUtils'
import { analysisHtmlToText } from '../../core/tools/texts'
import type { ParamReqProto } from '../../terrok/request/envelope'
import { terrok } from '../../terrok/terrok'
import { whileHere } from '../while_here'
import { BaseModel } from './BaseModel'

/** How the home asks. */
export abstract class HomeRequests extends BaseModel {
  /** Asks the gateway. */
  protected async gateway<T>(label: string, proto: string, reqData: ParamReqProto['reqData'] = {}): Promise<T> {
    return (await this.ask(label, gateway<T>(proto, reqData))).respData
  }

  /** Waits for an answer, and notes if it fails. */
  protected async ask<T>(label: string, answer: Promise<T>): Promise<T> {
    try {
      return await whileHere(answer)
    } catch (error) {
      this.failed(label, error)
      throw error
    }
  }

  protected failed(label: string, error: unknown) {
    this.errHandler('HomeModel', label, error)
  }
}

/** Asks the gateway. */
export const gateway = <T>(proto: string, reqData: ParamReqProto['reqData'] = {}) =>
  HttpUtils.ins().reqProto<T>({ proto, reqData, isForceRequest: true })

/** Asks the service's main server. */
export function main<T>(proto: string, reqData: ParamReqProto['reqData'] = {}, isForceRequest = true) {
  return terrok.reqProto<T>({ proto, reqData, isForceRequest })
}

/** A text that the service keeps under a title, without its tags. */
export async function contentOf(title: string): Promise<string> {
  const { respData } = await main<{ content?: string | null } | null>(REQ_GET_STUDENT_CONTENT, { title })
  return analysisHtmlToText(respData?.content ?? '')
}
