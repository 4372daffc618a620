import { ImageSource } from 'pixi.js'
import { clock } from '../src/clock/clock'
import { lacksPage } from '../src/core/layout/registry'
import { loader } from '../src/engine/loader/loader'
import { textures } from '../src/engine/loader/textures'
import type { Panel } from '../src/engine/nodes/panel'
import { stage } from '../src/engine/stage'
import type { Found } from '../src/start/inspect'
import { terrok } from '../src/terrok/terrok'
import { E_UI_TYPE, type ParamReqOpenUI } from '../src/terrok/ui/open_request'
import type { Row } from './measure'

/** How pages are opened, as far as the `pages.ts` of their features say so. */
type Openings = Record<string, Omit<ParamReqOpenUI, 'page'>>
const tables = import.meta.glob<{ PAGES?: Openings }>('../src/model/**/pages.ts', { eager: true })
const openings: Openings = Object.assign({}, ...Object.values(tables).map(({ PAGES }) => PAGES))

/** Measures the client itself, with a child at home. */
async function measure(): Promise<Row[]> {
  const { find } = (window as unknown as { client: { find(path: string): Found | undefined } }).client
  while (!find('page_class/panel_list/3')) await moment()
  await loader.idle()
  // In software it would take most of the time.
  stage.renderer.gl.drawElements = () => {}
  return [passesWhileScrolling(find('page_class/panel_list')!.node as Panel), await heaviestPage()]
}

/** The whole strip of cards, there and back. */
function passesWhileScrolling({ scroll }: Panel): Row {
  const { renderTarget } = stage.renderer
  const { bind } = renderTarget
  let passes = 0
  renderTarget.bind = (target: never) => {
    passes++
    return bind.call(renderTarget, target)
  }
  const before = stage.frames
  const { min, max } = scroll
  for (const way of [1, -1])
    for (let at = 0; at <= max - min; at += 20) {
      scroll.value = way > 0 ? min + at : max - at
      clock.advance(16)
    }
  renderTarget.bind = bind
  const frames = stage.frames - before
  return { what: 'Render passes of a frame while the home scrolls', value: passes / frames, aim: 2, unit: '' }
}

/** Opens each page over the home, which stays, as taps would. */
async function heaviestPage(): Promise<Row> {
  await onlyHome()
  const sizes = [{ page: 'home_enter', size: held() }]
  for (const [page, opening] of Object.entries(openings)) {
    if (lacksPage(page)) continue
    const request = { ...opening, page, playTrans: false }
    // A page shows only some of its pictures at once, and nothing if it misses its parameters.
    const pictures = [...(opening.atlas ?? []), ...(opening.image ?? [])]
    await Promise.all(pictures.map((path) => loader.load(path, { group: 'bench' })))
    await Promise.race([terrok.openUI(request).catch(() => {}), moment(3000)])
    await moment(100)
    await loader.idle()
    clock.advance(1000)
    sizes.push({ page, size: held() })
    await terrok.closeUI(request).catch(() => {})
    await onlyHome()
    loader.releaseGroup('bench')
  }
  const { page, size } = sizes.reduce((most, one) => (one.size > most.size ? one : most))
  return { what: `Pictures in memory on the heaviest page (${page})`, value: size, aim: 120, unit: 'MB' }
}

/** Closes what a page has opened, such as a game its first question, and what greets the child. */
async function onlyHome() {
  await terrok.closeUI({ type: E_UI_TYPE.STATIC_TOP }).catch(() => {})
  await terrok.closeAllUI()
}

/** MB of what was loaded, and of the texts and cut-outs that were made here. */
function held(): number {
  const made = stage.renderer.texture.managedTextures.filter((source) => source && !(source instanceof ImageSource))
  const sizes = [
    ...textures.list().map(({ bytes }) => bytes),
    ...made.map(({ pixelWidth, pixelHeight }) => pixelWidth * pixelHeight * 4),
  ]
  return sizes.reduce((sum, size) => sum + size, 0) / 1e6
}

const moment = (ms = 20) => new Promise((resolve) => setTimeout(resolve, ms))

measure().then(
  (rows) => Object.assign(window, { rows }),
  (error) => Object.assign(window, { broken: String(error?.stack ?? error) }),
)
