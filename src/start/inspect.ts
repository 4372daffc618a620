import { clock } from '../clock/clock'
import { EventNotice } from '../core/event/EventNotice'
import { textures } from '../engine/loader/textures'
import type { Node } from '../engine/node'
import { hitTest } from '../engine/pointer/hit_test'
import { stage } from '../engine/stage'

/** A node and where a finger would touch it, in pixels of the window. */
export interface Found {
  node: Node
  x: number
  y: number
  width: number
  height: number
}

/**
 * Gives tests and the curious a way in, as `window.client`. The production build leaves it out.
 */
export function openInspection(extra: object = {}) {
  Object.assign(window, { client: { clock, stage, find, isFree, held, ...extra } })
}

/** How much is alive, to see whether something stays behind. */
export type Held = Record<'nodes' | 'textures' | 'timers' | 'listeners', number>

function held(): Held {
  const count = (node: Node): number => node.children.reduce((sum, child) => sum + count(child), 1)
  const listeners = stage.listenerCount + EventNotice.instance().listenerCount
  return { nodes: count(stage), textures: textures.count, timers: clock.count, listeners }
}

/**
 * Finds a node by a path of names, `home_enter/box_head/lab_name`: each is the `var` or the name of a node below the
 * one before it. A number counts children (of a list: its cells). What is hidden isn't found.
 */
function find(path: string): Found | undefined {
  let node: Node | undefined = stage
  for (const name of path.split('/')) node = node && below(node, name)
  if (!node?.onStage) return undefined
  for (let above: Node | null = node; above; above = above.parent) if (!above.visible) return undefined
  const { width, height } = node
  const a = node.toStage(0, 0)
  const b = node.toStage(width, height)
  const middle = stage.windowPoint((a.x + b.x) / 2, (a.y + b.y) / 2)
  return { node, ...middle, width: Math.abs(b.x - a.x) * stage.zoom, height: Math.abs(b.y - a.y) * stage.zoom }
}

/** Whether a tap on a node would reach its page: nothing lies over it or is deaf, and it isn't taken for drumming. */
function isFree(path: string): boolean {
  const found = find(path)
  if (!found) return false
  const { x, y } = stage.pointAt(found.x, found.y)
  const hit = hitTest(stage, x, y)
  return !!hit && !hit.deaf && pageOf(hit.node) === pageOf(found.node) && stage.pointer.counts(x, y)
}

/** What lies on a layer of the stage, and holds the node. */
function pageOf(node: Node): Node {
  let page = node
  while (page.parent?.parent && page.parent.parent !== stage) page = page.parent
  return page
}

function below(parent: Node, name: string): Node | undefined {
  if (/^\d+$/.test(name)) return parent.childAt(Number(name))
  const member = (parent as unknown as Record<string, Node | undefined>)[name]
  if (member?.view && member !== parent.parent) return member
  const queue = [...parent.children]
  for (const node of queue) {
    if (node.name === name) return node
    const own = (node as unknown as Record<string, Node | undefined>)[name]
    if (own?.view && own !== node.parent) return own
    queue.push(...node.children)
  }
}
