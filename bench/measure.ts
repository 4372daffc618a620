/*
 * Weighs the client's own nodes and layout against the same scene made with the renderer alone,
 * then counts what pages leave behind and what a still page draws. The two comparisons run both
 * ways in turns and give a ratio of times, so 1.4 means that ours may take 40 % longer; the other
 * two rows are plain counts that aim at 0. All four share one stage, which must be open first, and
 * each takes its own page off again so that the next starts without it. The rows, or the text of
 * an error, end up on `window`.
 */
import { clock } from '../src/clock/clock'
import { layout } from '../src/core/layout/layout'
import { box, image, label, view } from '../src/core/layout/makers'
import { Page } from '../src/core/layout/page'
import type { Tree } from '../src/core/layout/tree'
import { textures } from '../src/engine/loader/textures'
import { Node } from '../src/engine/node'
import { Image } from '../src/engine/nodes/image'
import { stage } from '../src/engine/stage'
import { fillRegistry } from '../src/start/registry'
import { buildByHand, moveByHand, picture } from './by_hand'

/** One row of the table: what was measured, and the most that it may be. */
export interface Row {
  what: string
  value: number
  aim: number
  unit: string
}

/**
 * Cells fill rows of 20: cell 25 stands at x = 5 * 90 = 450 and y = 1 * 400 = 400. `buildByHand`
 * uses the same numbers, and both must change together or the two pages no longer compare.
 */
const COLUMNS = 20

/** 300 nodes, 30 of them labels, as a page names them. */
const page = layout(() => {
  const cells: Tree[] = []
  for (let i = 0; i < 30; i++) {
    const at = { x: (i % COLUMNS) * 90, y: Math.floor(i / COLUMNS) * 400 }
    const pictures = Array.from({ length: 8 }, (_, k) => image({ x: k * 4, y: k * 40, width: 32, height: 32 }))
    cells.push(box({ name: `cell_${i}`, ...at }, ...pictures, label({ text: `第 ${i} 课`, fontSize: 24, y: 330 })))
  }
  return view({ width: 1920, height: 1000 }, ...cells)
})
class Plain extends Page(page) {
  constructor() {
    super()
    // Gives the images the texture that the page built by hand uses; nodes without a `source` are
    // passed over.
    for (const cell of this.children) for (const node of cell.children) if ('source' in node) node.source = picture
  }
}

/**
 * Runs two ways of doing the same by turns and answers how much longer the first took. The middle of many rounds is
 * steady although the machine does other things. `ready` prepares a way before its time is taken.
 */
function ratio(rounds: number, ours: () => void, theirs: () => void, ready?: (way: () => void) => void): number {
  const ratios: number[] = []
  for (let i = 0; i < rounds + 5; i++) {
    // Odd rounds start with the other way, so neither gains from always running second. The
    // division below turns round as well, which keeps every ratio ours over theirs.
    const first = i % 2 ? theirs : ours
    const second = i % 2 ? ours : theirs
    const [a, b] = [time(first, ready), time(second, ready)]
    // The first rounds warm up.
    if (i >= 5) ratios.push(i % 2 ? b / a : a / b)
  }
  // With 60 rounds this takes index 30 of the sorted ratios, so a few very slow rounds at either
  // end don't shift the result.
  return ratios.sort((x, y) => x - y)[rounds >> 1]
}

function time(run: () => void, ready?: (way: () => void) => void): number {
  // Runs before the clock is read, so its cost stays out of the measured time.
  ready?.(run)
  const from = performance.now()
  run()
  return performance.now() - from
}

function firstOpening(): Row {
  const hand = stage.view
  const value = ratio(
    60,
    () => {
      const made = new Plain()
      stage.addChild(made)
      stage.draw()
      made.removeSelf()
      // Destroying is put off until all rounds are over, because here it would count as part of
      // opening the page.
      late.push(() => made.destroy())
    },
    () => {
      const made = buildByHand()
      hand.addChild(made)
      stage.draw()
      hand.removeChild(made)
      late.push(() => made.destroy({ children: true }))
    },
  )
  for (const end of late.splice(0)) end()
  return { what: 'A page of 300 nodes, built and drawn for the first time', value, aim: 1.4, unit: '×' }
}
const late: (() => void)[] = []

function movingFrame(): Row {
  const ours = new Node()
  for (let i = 0; i < 1000; i++) ours.addChild(Object.assign(new Image(), { width: 32, height: 32, source: picture }))
  stage.addChild(ours)
  const moved = ours.children.filter((_, i) => i % 10 === 0)
  const { view: hand, move } = moveByHand()
  stage.view.addChild(hand)
  let step = 0
  // One timed run is 60 frames, each with its own change and its own draw.
  const frames = (one: () => void) => () => {
    for (let i = 0; i < 60; i++) {
      one()
      stage.draw()
    }
  }
  const byNode = frames(() => {
    step++
    // The same formula as in `moveByHand`. From one step to the next x always changes, also where
    // it wraps: step 128 gives 896, step 129 gives 3.
    for (const node of moved) node.x = (step * 7) % 900
  })
  const byHand = frames(() => move(++step))
  const value = ratio(40, byNode, byHand, (way) => {
    // Both trees stay on the stage, so the one that is not being timed is hidden. The draw that
    // follows takes the cost of this switch before the time starts.
    ours.visible = way === byNode
    hand.visible = way === byHand
    stage.draw()
  })
  ours.destroy()
  hand.destroy({ children: true })
  return { what: 'A frame of 1,000 nodes of which 100 move', value, aim: 1.2, unit: '×' }
}

function leftBehind(): Row {
  const count = () => {
    let nodes = 0
    const walk = (node: Node) => {
      nodes++
      node.children.forEach(walk)
    }
    walk(stage)
    return nodes + textures.count + clock.count + stage.listenerCount
  }
  const open = () => {
    const made = stage.addChild(new Plain())
    clock.advance(40)
    made.destroy()
  }
  // Whatever the first opening creates once and keeps is already there when `before` is counted,
  // so only growth from later openings shows.
  open()
  const before = count()
  for (let i = 0; i < 100; i++) open()
  return { what: 'Nodes, textures, timers, listeners left by 100 openings', value: count() - before, aim: 0, unit: '' }
}

function stillFrames(): Row {
  const made = stage.addChild(new Plain())
  // Lets the page draw its first frames before the count begins.
  clock.advance(100)
  const before = stage.frames
  clock.advance(10_000)
  made.destroy()
  return { what: 'Frames drawn in 10 s while nothing moves', value: stage.frames - before, aim: 0, unit: '' }
}

async function measure() {
  await stage.open({ width: 1920, height: 1000 })
  fillRegistry()
  // What the graphics driver does is the same for both sides, and in software it would drown the rest.
  stage.renderer.gl.drawElements = () => {}
  Object.assign(window, { rows: [firstOpening(), movingFrame(), leftBehind(), stillFrames()] })
}

measure().catch((error) => Object.assign(window, { broken: String(error?.stack ?? error) }))
