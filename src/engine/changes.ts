import type { Container, RenderGroup } from 'pixi.js'

const shown = (view: Container) => view.globalDisplayStatus === 7

/**
 * Whether anything that can be seen has changed since the last frame. Reads the renderer's own lists, which its
 * version may change: the version is pinned, and a test compares pixels.
 */
export function changed(group: RenderGroup): boolean {
  if (group.structureDidChange) return true
  const redrawn = group.childrenRenderablesToUpdate
  for (let i = 0; i < redrawn.index; i++) if (shown(redrawn.list[i] as Container)) return true
  for (const depth in group.childrenToUpdate) {
    const { list, index } = group.childrenToUpdate[depth]
    for (let i = 0; i < index; i++) if (list[i]?.parentRenderGroup === group && shown(list[i])) return true
  }
  return group.renderGroupChildren.some((child) => shown(child.root) && changed(child))
}
