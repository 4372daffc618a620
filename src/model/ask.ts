import { HttpUtils } from '../core/request/HttpUtils'
import { aic_proto, nibos_proto } from '../core/request/service_client'
import { xs } from '../core/request/xs'
import { debug } from '../core/tools/log'
import type { ParamReqProto, ParamRespProto } from '../terrok/request/envelope'
import { terrok } from '../terrok/terrok'
import { whileHere } from './while_here'

/** How something is asked for. */
export interface Manner {
  /** An answer that the client keeps will do. */
  mayBeKept?: boolean
  /** It goes in the background: the child doesn't even hear that the network is lost. */
  isQuiet?: boolean
}

type Client = <T>(request: ParamReqProto) => Promise<ParamRespProto<T>>

/** Asks one server. A failure is logged, and its caller's business. */
type Server = <T>(path: string, body?: object, manner?: Manner) => Promise<ParamRespProto<T>>

const server =
  (client: Client): Server =>
  async <T>(proto: string, body?: object, { mayBeKept, isQuiet }: Manner = {}) => {
    const reqData = body as Record<string, unknown> | undefined
    try {
      return await client<T>({ proto, reqData, isForceRequest: !mayBeKept, isQuiet })
    } catch (error) {
      debug(error)
      throw error
    }
  }

/** Asks one server about the child who is signed in. Once it has left, the answer never comes. */
const aboutChild = (client: Client) => server((request) => whileHere(client(request)))

/** The servers: `const { respData } = await ask.park<{ eggs: number }>('app/egg/boil', { seconds })`. */
export const ask = {
  /** The playground. */
  park: aboutChild((request) => xs.reqProto(request)),
  /** Lessons, and all that belongs to them. */
  lessons: aboutChild((request) => terrok.reqProto(request)),
  /** The home's cards, tabs and notices. */
  gateway: aboutChild((request) => HttpUtils.ins().reqProto(request)),
  /** The child's messages. */
  messages: aboutChild((request) => aic_proto.reqProto(request)),
  /** The coin mall. */
  mall: aboutChild((request) => nibos_proto.reqProto(request)),
  /** What the lessons' server says to everybody, such as the terms: also before anybody is signed in, and after. */
  public: server((request) => terrok.reqProto(request)),
  /** Who somebody is, also before anybody is signed in: abroad the gateway knows, at home the lessons' server. */
  accounts: server((request) => HttpUtils.ins().reqProto2(request)),
}

/** An answer that pages read later: the one to the last question that was answered, also if an older one's comes after it. */
export class LastAnswer<T> {
  data: T | undefined
  private asked = 0
  private answered = 0

  constructor(
    private readonly path: string,
    private readonly server: Server = ask.park,
    /** Fails for an answer that says nothing: pages go on with the last one that did. */
    private readonly check?: (data: T) => unknown,
  ) {}

  async ask(body?: object, isQuiet?: boolean): Promise<ParamRespProto<T>> {
    const turn = ++this.asked
    const answer = await this.server<T>(this.path, body, { isQuiet })
    this.check?.(answer.respData)
    if (turn > this.answered) {
      this.answered = turn
      this.data = answer.respData
    }
    return answer
  }
}
