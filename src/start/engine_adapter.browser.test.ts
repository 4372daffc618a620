/*
 * Runs the adapter with a real stage, loader and textures, while a fake host answers for the
 * device. The pages are small classes served under the model name `test`, beside the client's own.
 * Each test gets a new adapter from `start`, works through it or through terrok, and looks at
 * layers, files and counts. Files arrive in real time while the tests move the clock, which
 * `meanwhile` does during a loading. After each test the stage and the textures must be empty.
 */
import { load, pages } from 'virtual:pages'
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../clock/clock'
import { EventNotice } from '../core/event/EventNotice'
import { layout } from '../core/layout/layout'
import { image, view } from '../core/layout/makers'
import { Page } from '../core/layout/page'
import { knowPages } from '../core/layout/registry'
import { loader } from '../engine/loader/loader'
import { textures } from '../engine/loader/textures'
import type { Node } from '../engine/node'
import { sound } from '../engine/sound/sound'
import { stage } from '../engine/stage'
import { terrok } from '../terrok/terrok'
import type { FakeHost } from '../terrok/testing/fake_host'
import { start } from '../terrok/testing/start'
import { E_RESOLUTION_TYPE, E_UI_TYPE, type ParamReqOpenUI } from '../terrok/ui/open_request'
import { home_enter as home } from '../ui/home/home_enter'
import { NativeAPI } from '../velth/native_api'
import { CEngineAdapter } from './engine_adapter'
import { fillRegistry } from './registry'

const { RATIO_PAD, RATIO_OTHER, RATIO_SMALL } = E_RESOLUTION_TYPE
const { STATIC_BACK, LAYER_1, LAYER_2, TIPS } = E_UI_TYPE
const HOME = 'pages/home.atlas'
const STAR = 'pages/home/icon_star.png'

/**
 * The variants differ in width, so the width of a built page tells which one was taken.
 */
const sized = (width: number) => () => view({ width, height: 1000 })
const star = layout(() => view({ width: 200, height: 300 }, image({ var: 'star', skin: STAR })))
/** Pages as they could lie in a folder of `src/view`. */
const folder = {
  both: class both extends Page(layout({ wide: sized(1920), pad: sized(2048), small: sized(1624) })) {},
  no_small: class no_small extends Page(layout({ wide: sized(1920), pad: sized(2048) })) {},
  only_pad: class only_pad extends Page(layout({ pad: sized(2048) })) {},
  always_wide: class always_wide extends Page(layout({ wide: sized(1920), pad: sized(2048) }), 'wide') {},
  /** As much as a large page shows; without a child, the home itself leaves for the login. */
  large: class large extends Page(home) {},
  star_1: class star_1 extends Page(star) {},
  star_2: class star_2 extends Page(star) {},
  broken: class broken extends Page(star) {
    /**
     * It is built without trouble and throws as it is put on its layer, which is the step that the
     * adapter's loadPage has to undo.
     */
    constructor() {
      super()
      this.star.on('display', this, () => {
        throw new Error('broken')
      })
    }
  },
}

let engine: CEngineAdapter
let host: FakeHost
const frame = document.body.appendChild(document.createElement('div'))

beforeAll(async () => {
  // Small, so that it is drawn in no time.
  frame.style.cssText = 'position:relative;width:192px;height:108px'
  // Comes before any adapter, whose constructor hangs its layers on the stage.
  await stage.open({ width: 1920, height: 1000 }, frame)
  fillRegistry()
  knowPages({ ...pages, test: Object.keys(folder) }, { ...load, test: async () => folder })
})
beforeEach(async () => {
  ;({ engine, host } = await start({ engine: new CEngineAdapter() }))
})
afterEach(() => {
  terrok.destroy()
  clock.advance(20)
  // The adapter's layers have gone with it, so anything still counted here was left behind by the
  // test that just ran.
  expect([stage.numChildren, textures.count]).toEqual([0, 0])
})

const request = (page: string, type: E_UI_TYPE, more: Partial<ParamReqOpenUI> = {}) => ({
  model: 'test',
  page,
  type,
  ...more,
})

/** Lets time run while files are on their way: one that breaks off is asked for again a little later. */
function meanwhile<T>(loading: Promise<T>): Promise<T> {
  // Keeps the clock going at about real speed. It is stopped after a failure, too, or it would run
  // on into the next test.
  const beat = setInterval(() => clock.advance(50), 50)
  return loading.finally(() => clearInterval(beat))
}

async function open(...of: Parameters<typeof request>) {
  clock.advance(1000)
  await meanwhile(terrok.openUI(request(...of)))
  return engine.getUIByName(of[1], of[0]) as Node
}

// An undefined width is an opening that failed. `both` goes from pad, 2048, to small, 1624, and
// stays there when the pad is asked for; then 1920 takes over, and the last pad request gets that
// as well. `no_small` gives its wide layout for the small screen, while `only_pad` has nothing to
// offer there. `always_wide` ignores what is asked.
test.each<[page: string, openings: E_RESOLUTION_TYPE[], widths: (number | undefined)[]]>([
  ['no_small', [RATIO_PAD, RATIO_SMALL], [2048, 1920]],
  // Once built for another screen, a page stays so.
  ['both', [RATIO_PAD, RATIO_SMALL, RATIO_PAD, RATIO_OTHER, RATIO_PAD], [2048, 1624, 1624, 1920, 1920]],
  ['only_pad', [RATIO_OTHER, RATIO_SMALL, RATIO_PAD], [undefined, undefined, 2048]],
  ['always_wide', [RATIO_PAD, RATIO_OTHER], [1920, 1920]],
  ['nowhere', [RATIO_PAD], [undefined]],
])('the page %s is built for the screens %j', async (page, openings, widths) => {
  const built = []
  for (const resolution of openings) {
    const node = await open(page, LAYER_1, { resolution }).catch(() => undefined)
    built.push(node?.width)
    // Closed, so that the next opening has to build the page anew.
    if (node) await terrok.closeUI(request(page, LAYER_1))
  }
  expect(built).toEqual(widths)
})

test('pages lie on their layers, the lower order beneath, and are as high as the stage when it changes', async () => {
  const first = await open('both', STATIC_BACK)
  const below = await open('no_small', STATIC_BACK, { zOrder: -1 })
  const dialog = await open('star_1', TIPS)
  const names = engine.mUILayer[STATIC_BACK].drawn.map((page) => page.name)
  // The order -1 puts `no_small` beneath `both` although it came later, but not beneath the
  // background, which is the third child counted below.
  expect(names).toEqual(['static_back_bg', 'no_small', 'both'])
  expect([engine.getLength(STATIC_BACK), engine.getLength(TIPS), engine.getLength(LAYER_2)]).toEqual([3, 1, 0])
  frame.style.height = '120px'
  stage.fill()
  // With 192 pixels for 1920 columns, a pixel is 10 rows: 120 pixels make 1200. The dialog's 300
  // rows are neither the old height nor as many as the design's, so it keeps them.
  expect([first.height, below.height, dialog.height]).toEqual([1200, 1200, 300])
  frame.style.height = '108px'
  stage.fill()
  expect([first.height, engine.mUILayer[TIPS].height]).toEqual([1080, 1080])
})

test('a page that breaks as it comes onto the stage does not stay there', async () => {
  await expect(open('broken', LAYER_1)).rejects.toThrow('broken')
  // Only the layer's background does.
  expect(engine.getLength(LAYER_1)).toBe(1)
})

test('an atlas may go while another page still shows its pictures', async () => {
  // While the picture is still under way there is no source, and undefined doesn't count as shown.
  const shown = (page: Node) => (page as InstanceType<typeof folder.star_1>).star.source?.source.destroyed === false
  await open('star_1', LAYER_1, { atlas: [HOME] })
  const other = await open('star_2', LAYER_2)
  await meanwhile(expect.poll(() => shown(other)).toBe(true))
  await terrok.closeUI(request('star_1', LAYER_1))
  expect([loader.has(HOME), shown(other)]).toEqual([false, true])
  // It then comes as a file of its own.
  const again = await open('star_1', LAYER_1)
  await meanwhile(expect.poll(() => shown(again)).toBe(true))
})

test('atlases that nearly every page needs keep their descriptions', async () => {
  const [kept, other] = ['pages/main_ui/assets.atlas', HOME]
  for (const path of [kept, other]) {
    expect((await meanwhile(engine.loadPlist(path))).meta.prefix).toBe(path.replace('.atlas', '/'))
    engine.unloadPlistSyn(path)
  }
  // For the atlases in lockRes, unloading lets go of the textures alone; the home's isn't among
  // them and goes altogether.
  expect([loader.has(kept), loader.has(other)]).toEqual([true, false])
})

test('a picture of such an atlas stays for those who asked for it alone', async () => {
  const atlas = 'pages/main_ui/assets.atlas'
  const { meta, frames } = await meanwhile(engine.loadPlist(atlas))
  const picture = meta.prefix + Object.keys(frames!)[0]
  engine.unloadPlistSyn(atlas)
  await meanwhile(engine.loadImage(picture))
  // A note comes and goes.
  await meanwhile(engine.loadPlist(atlas))
  // The picture is held under a group of its own, so unloading the atlas can't take it along.
  engine.unloadPlistSyn(atlas)
  expect(loader.has(picture)).toBe(true)
  engine.unloadImageSyn(picture)
  expect(loader.has(picture)).toBe(false)
})

test('a client that the host hides is neither seen nor heard', async () => {
  // Hidden first, so that the stage is left visible and the sound on for the tests that follow.
  for (const isWork of [false, true]) {
    await engine.setEngineRenderState(isWork)
    expect([stage.visible, sound.muted]).toEqual([isWork, !isWork])
  }
})

test('a file that is missing is a failure that names it', async () => {
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('', { status: 404 }))
  await expect(engine.loadPlist('a.atlas')).rejects.toThrow('图集加载失败:a.atlas')
  await expect(engine.loadImage('a.png')).rejects.toThrow('图片加载失败:a.png')
  await expect(engine.loadTemplet('a.sk')).rejects.toThrow('骨骼动画载入失败:a.sk')
  vi.restoreAllMocks()
})

test('a hundred pages that were opened and closed leave nothing behind', async () => {
  const count = (node: Node): number => node.children.reduce((sum, child) => sum + count(child), 1)
  const left = () => ({
    nodes: count(stage),
    textures: textures.count,
    timers: clock.count,
    listeners: stage.listenerCount + EventNotice.instance().listenerCount,
    answers: NativeAPI.instance!.waiting,
  })
  const visit = async (round: number) => {
    // Rounds that divide by ten open the large page with its atlas. So the warm-up, rounds 0 and
    // 1, shows one page of each kind, and the hundred rounds that count are 10 large ones and 90
    // small.
    const [page, type, atlas] = round % 10 ? (['star_1', LAYER_2] as const) : (['large', LAYER_1, HOME] as const)
    // Not awaited yet: the clouds need the clock to move on before the page can come.
    const opening = open(page, type, { atlas: atlas && [atlas], playTrans: true })
    // The clouds close.
    clock.advance(300)
    await opening
    await terrok.closeUI(request(page, type))
    clock.advance(1000)
  }
  // What comes with the first pages and stays: the clouds between pages, and two backgrounds.
  for (let round = 0; round < 2; round++) await visit(round)
  // The host has heard a second time that a page stands.
  clock.advance(5000)
  const settled = async () => {
    await meanwhile(loader.idle())
    clock.advance(50)
    return textures.count
  }
  await expect.poll(settled).toBe(3)
  const before = left()
  for (let round = 1; round <= 100; round++) await visit(round)
  // Polled, because files and textures may be let go a little later than their page.
  await meanwhile(expect.poll(left).toEqual(before))
  expect(host.heard('action_failed')).toEqual([])
})
