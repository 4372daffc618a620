import type { Layout, Variant } from '../core/layout/layout'
import { type Built, openAs } from '../core/layout/page'
import { loadPage, lookupPageClass } from '../core/layout/registry'
import { ScriptGone } from '../engine/loader/scripts'
import { E_RESOLUTION_TYPE, isAskedFor, type ParamReqOpenUI } from '../terrok/ui/open_request'
import { startAgain } from './start_again'

/** A page as it hangs on its layer. */
export type PageNode = InstanceType<Built>

/** Layout variants by `E_RESOLUTION_TYPE`, the kind of screen that a page is opened for. */
export const VARIANTS: readonly Variant[] = ['pad', 'wide', 'small']

/** Pages that were once built for another screen than a pad's: they stay so, whoever asks for the pad's later. */
const settled = new Map<Layout, Variant>()

/** Loads a page's module if need be, and builds the page. Fails if it doesn't exist, or not for this kind of screen. */
export async function buildPage(request: ParamReqOpenUI): Promise<PageNode> {
  const { page, zOrder, resolution } = request
  const kind = await pageClass(page).catch(async (error) => {
    if (error instanceof ScriptGone && isAskedFor(request)) await startAgain(request.isWanted)
    throw error
  })
  if (!kind) throw new Error(`没有注册的页面:${page} (no ${page}.ts in src/view/ exports a class ${page})`)
  const node = openAs(variantOf(kind, page, resolution), () => new kind())
  node.name = page
  if (zOrder) node.zOrder = zOrder
  // What nobody on the page takes must not reach the page beneath.
  node.coversTaps = true
  // So that a page that moves doesn't cost the others their ready-made drawing lists.
  node.ownGroup = true
  return node
}

/** The class of a page, if there is such a page. */
export async function pageClass(page: string): Promise<Built | undefined> {
  if (!(await loadPage(page))) return undefined
  const kind = lookupPageClass(page) as Built
  if (!kind.layout) throw new Error(`${page} has no layout, so it is no page: see src/core/layout/page.ts`)
  return kind
}

function variantOf({ layout, only }: Built, page: string, resolution = E_RESOLUTION_TYPE.RATIO_PAD): Variant {
  const asked = VARIANTS[resolution]
  if (only) return only
  if (!layout.has(asked)) throw new Error(`页面${page}没有该布局:${asked}`)
  if (asked !== 'pad') settled.set(layout, asked)
  return settled.get(layout) ?? asked
}
