import { REQ_GET_STUDENT_CONTENT } from '../../common/request_paths'
import { analysisHtmlToText } from '../../core/tools/texts'
import { ask } from '../ask'
import { whileHere } from '../while_here'
import { BaseModel } from './BaseModel'

/** How the home asks. */
export abstract class HomeRequests extends BaseModel {
  /** Asks the gateway. */
  protected async gateway<T>(label: string, path: string, body?: object): Promise<T> {
    return (await this.noted(label, ask.gateway<T>(path, body))).respData
  }

  /** Waits for an answer, and notes if it fails. */
  protected async noted<T>(label: string, answer: Promise<T>): Promise<T> {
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

/** A text that the service keeps under a title, without its tags. */
export async function contentOf(title: string): Promise<string> {
  const { respData } = await ask.lessons<{ content?: string | null } | null>(REQ_GET_STUDENT_CONTENT, { title })
  return analysisHtmlToText(respData?.content ?? '')
}
