import { clock } from '../../src/clock/clock'
import type { Variant } from '../../src/core/layout/layout'
import { openAs } from '../../src/core/layout/page'
import { loadPage, lookupPageClass } from '../../src/core/layout/registry'
import type { Node } from '../../src/engine/node'
import { stage } from '../../src/engine/stage'
import { loadFonts, nameFonts } from '../../src/start/fonts'
import { openInspection } from '../../src/start/inspect'
import { fillRegistry } from '../../src/start/registry'
import type { IUIPage, ParamRespOpenUI } from '../../src/terrok/ui/page_contract'

/**
 * A window on one page: `/?page=home/home_enter&stage=pad&params={"…":…}`. `page=sheet` shows every control.
 */
async function look() {
  const query = new URLSearchParams(location.search)
  const variant = (query.get('stage') ?? 'wide') as Variant
  const design = variant === 'pad' ? { width: 2048, height: 1536 } : { width: 1920, height: 1000 }
  await stage.open(design, frame(design))
  fillRegistry()
  nameFonts()
  loadFonts((path) => `/${path}`)
  openInspection()
  clock.start()
  const name = query.get('page')?.split('/').pop() ?? ''
  if (name === 'sheet') return (await import('./sheet/sheet')).showSheet(query.get('part') ?? undefined)
  if (!(await loadPage(name))) return say(`There is no page "${name}"`)
  const page = openAs(variant, () => new (lookupPageClass(name)!)()) as Node & IUIPage
  page.name = name
  page.coversTaps = true
  stage.addChild(page)
  page.setPageData(opened, JSON.parse(query.get('params') ?? '{}'))
}

/** What the framework would give the page. There is none here, so the page can't be closed. */
const opened = {
  pagePrepared() {},
  onMessage: () => ({ dispose() {} }),
  addDisposeBeforePageRemove() {},
  addDisposeAfterPageRemove() {},
  loadURLImage: async (url: string) => url,
  loadAtlas: async () => {},
} as Partial<ParamRespOpenUI> as ParamRespOpenUI

/** An area of the stage's shape, as large as the window allows. */
function frame({ width, height }: { width: number; height: number }) {
  const area = document.createElement('div')
  document.body.style.cssText = 'margin:0;height:100vh;display:grid;place-items:center;background:#36515b'
  area.style.cssText = `position:relative;aspect-ratio:${width}/${height};width:min(100vw,${(100 * width) / height}vh)`
  document.body.append(area)
  return area
}

function say(text: string) {
  const line = document.createElement('p')
  line.textContent = text
  line.style.cssText = 'position:absolute;color:#fff;font:24px sans-serif'
  document.body.append(line)
}

look().catch((error) => {
  console.error(error)
  say(String(error))
})
