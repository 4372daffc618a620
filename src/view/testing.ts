import { clock } from '../clock/clock'
import { NoCourseImg } from '../component/look/NoCourseImg'
import { REG } from '../core/layout/registry'
import { CPlayerInfo } from '../core/session/CPlayerInfo'
import { TextInput } from '../engine/input/text_input'
import { Node } from '../engine/node'
import { FontClip } from '../engine/nodes/font_clip'
import { HBox } from '../engine/nodes/hbox'
import { Label } from '../engine/nodes/label'
import { List } from '../engine/nodes/list'
import { Panel } from '../engine/nodes/panel'
import { RichText } from '../engine/nodes/rich_text'
import { Circle, Drawing, Rect } from '../engine/nodes/shapes'
import { stage } from '../engine/stage'
import { CZinnyBox } from '../runtime/CZinnyBox'
import { CZinnyImage } from '../runtime/CZinnyImage'
import { terrok } from '../terrok/terrok'
import { FakeEngine } from '../terrok/testing/fake_engine'
import type { FakeHost } from '../terrok/testing/fake_host'
import { settle, start } from '../terrok/testing/start'
import type { E_UI_TYPE, ParamReqOpenUI } from '../terrok/ui/open_request'
import type { BuiltPage, PageView } from '../terrok/ui/page_contract'

/** The kinds that layouts name most. */
const KINDS = {
  View: Node,
  Box: CZinnyBox,
  Image: CZinnyImage,
  FontClip,
  HBox,
  Label,
  TextInput,
  List,
  Panel,
  Circle,
  Rect,
  Sprite: Drawing,
  NoCourseImg,
}
for (const [key, kind] of Object.entries({ ...KINDS, HTMLDivElement: RichText })) REG(key, kind)

type PageKind = new () => Node & Partial<PageView>

/** Builds the pages that a test knows on the true stage; all others are only noted, with what they were given. */
class StageEngine extends FakeEngine {
  readonly asked: { page: string; params: unknown }[] = []

  /** Pictures are always on their way: pages keep the names of those that they show. */
  override loadImage = () => new Promise<never>(() => {})

  constructor(private readonly kinds: Record<string, PageKind>) {
    super()
  }

  override async loadPage(request: ParamReqOpenUI): Promise<BuiltPage> {
    const kind = this.kinds[request.page]
    this.asked.push({ page: request.page, params: request.params })
    if (!kind) return super.loadPage(request)
    const { page: name, zOrder = 0 } = request
    const pageView = Object.assign(new kind(), { name, zOrder, coversTaps: true })
    return { ...request, pageView: stage.addChild(pageView) as never }
  }

  override unloadPageSyn(request: ParamReqOpenUI) {
    const view = stage.childByName(request.page)
    if (view) view.destroy()
    else super.unloadPageSyn(request)
  }
}

/** The client around a few pages: a framework with a made-up host and service, whose answers a test sets. */
export interface Client {
  host: FakeHost
  /** Pages that were opened and aren't the test's own, with what they were given. */
  asked: StageEngine['asked']
  /** Opens a page as a button of the client would. */
  open<P extends Node>(page: string, type: E_UI_TYPE, params?: object): Promise<P>
  /** The open page of that name. */
  find<P extends Node>(page: string): P | undefined
}

/** The number of the child who is signed in. */
export const CHILD = 1

/** Starts the framework afresh with these pages. The stage must be open. */
export async function startPages(kinds: Record<string, PageKind>): Promise<Client> {
  stage.removeChildren(true)
  const engine = new StageEngine(kinds)
  const { host } = await start({ engine })
  CPlayerInfo.instance().setUserId(CHILD)
  const find = <P extends Node>(page: string) => stage.childByName<P>(page)
  return {
    host,
    asked: engine.asked,
    find,
    async open<P extends Node>(page: string, type: E_UI_TYPE, params?: object) {
      clock.advance(1100)
      await terrok.openUI({ model: 'test', page, type, params })
      return find<P>(page)!
    },
  }
}

export { settle }

/** Whether two nodes lie over each other on the stage. */
export const overlap = (one: Node, other: Node) => {
  const [a, b] = [one, other].map((node) => [node.toStage(0, 0), node.toStage(node.width, node.height)])
  return a[0].x < b[1].x && b[0].x < a[1].x && a[0].y < b[1].y && b[0].y < a[1].y
}
