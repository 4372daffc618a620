import { Node } from '../../engine/node'
import type { IUIPage, PageView, ParamRespOpenUI, Ready } from '../../terrok/ui/page_contract'
import { EventNotice } from '../event/EventNotice'
import { buildInto } from './build'
import { closePage } from './close_page'
import type { Layout, Variant } from './layout'
import { scaleAround } from './legible'

/** A class whose objects are built from a layout and have its named nodes as members. */
export interface Built<F = unknown> {
  new (): Node & IUIPage & { close(): Promise<boolean> } & F
  readonly layout: Layout<F>
  /** Set when it looks the same on every screen, although its layout has more than one variant. */
  readonly only: Variant | undefined
  /** Asks for what the page will show, with its parameters, as soon as its code is here: its pictures take as long. */
  askAhead?(params: object): void
  /** The bare layout in one variant, without the page's own logic. */
  bare(variant: Variant): Built<F>
}

/** Names that every page has; a layout can't use them again. */
type Taken<F> = keyof F & (keyof Node | keyof IUIPage | 'close')
type Free<F> = [Taken<F>] extends [never] ? unknown : { 'these names belong to every page': Taken<F> }

/** The variant of what is built next. The opening tells it, not the device: some pages exist for pads only. */
let opening: Variant = 'wide'

/** Sets the variant that holds outside of `openAs`. */
export function setVariant(variant: Variant) {
  opening = variant
}

/** Builds in a given variant. */
export function openAs<T>(variant: Variant, make: () => T): T {
  const before = opening
  opening = variant
  try {
    return make()
  } finally {
    opening = before
  }
}

/**
 * The base class of a page, card or box with this layout:
 *
 *     export class home_enter extends Page(layout) { … }
 *
 * The whole tree stands before the subclass's own set-up runs. Its members are typed by the layout; never declare them
 * again. With `only` it is built in that variant on every screen.
 */
export function Page<F>(layout: Layout<F> & Free<F>, only?: Variant): Built<F> {
  class BuiltPage extends Node implements IUIPage {
    static readonly layout = layout
    static readonly only = only
    static bare = (variant: Variant) => Page(layout, variant)

    constructor() {
      super()
      buildInto(this, layout.tree(only ?? opening), scaleAround())
    }

    /** Closes it, and tells whether it was still open. */
    close(): Promise<boolean> {
      const open = (this as PageView).mParamRespOpenUI
      return open ? closePage(open as ParamRespOpenUI) : Promise.resolve(false)
    }

    // What a page doesn't override: it is ready at once, and has nothing to do when it is hidden, shown or closed.
    ready: Ready = 'at once'
    setPageData(_open: ParamRespOpenUI, _params: unknown) {}
    deafen() {
      EventNotice.instance().forget(this)
    }
    onPageClose(_param?: unknown) {}

    onPageFold() {}
    onPageUnfold(_isAlone?: boolean) {}
  }
  return BuiltPage as unknown as Built<F>
}
