import type { Component } from '../../engine/component'
import type { Node } from '../../engine/node'
import type { Variant } from './layout'
import type { Built } from './page'

/** What a layout can name: a control, a page or a behaviour. */
export type Registered = new () => Node | Component

/** A module of pages: its classes by page name. */
export type PageModule = Record<string, unknown>

const classes = new Map<string, Registered>()
const folders = new Map<string, string>()
let loaders: Record<string, () => Promise<PageModule>> = {}

/** Registers a class under a key; a later one replaces it. */
export function REG(key: string, kind: Registered) {
  classes.set(key, kind)
}

/** The class registered under a key, or a page's bare layout by its full name: "ui.home.home_enter_ipadUI". */
export function lookupClass(key: string): Registered | undefined {
  return classes.get(key) ?? lookupLayout(key)
}

/** The class of a page by the page's name alone; its module must have been loaded. */
export function lookupPageClass(page: string): Registered | undefined {
  const folder = folders.get(page)
  return folder === undefined ? undefined : classes.get(`view/${folder}/${page}`)
}

/** Where each page lies, and how a folder of pages is loaded. Told once, at the start. */
export function knowPages(pages: Record<string, readonly string[]>, load: typeof loaders) {
  loaders = load
  for (const folder in pages) for (const page of pages[folder]) folders.set(page, folder)
}

/** Whether the client lacks a page. Before the start has told which there are, it lacks none. */
export const lacksPage = (page: string) => folders.size > 0 && !folders.has(page)

/** Loads the module that holds a page, if it isn't here yet. Answers whether there is such a page. */
export async function loadPage(page: string): Promise<boolean> {
  const folder = folders.get(page)
  if (folder === undefined) return false
  if (!lookupPageClass(page)) {
    const module = await loaders[folder]()
    for (const name in module)
      if (folders.get(name) === folder) REG(`view/${folder}/${name}`, module[name] as Registered)
  }
  return !!lookupPageClass(page)
}

/** What a layout's full name ends with. */
const VARIANTS: Record<string, Variant> = { UI: 'wide', _ipadUI: 'pad', _exUI: 'small' }

/** Nobody registers them one by one: a page's class, once its module is here, knows its layout. */
function lookupLayout(name: string): Registered | undefined {
  const [, page, ending] = /^ui\..*\.(\w+?)(UI|_ipadUI|_exUI)$/.exec(name) ?? []
  const kind = lookupPageClass(page ?? '') as Partial<Built> | undefined
  if (!kind?.layout?.has(VARIANTS[ending])) return undefined
  const bare = kind.bare!(VARIANTS[ending])
  REG(name, bare)
  return bare
}
