import type { Node } from '../../engine/node'

/** Stops whatever is being said, and says something else, as long as the page is there. */
export async function sayAlone(path: string, page?: Node) {
  // Loaded late, so that whoever uses this can be tested without a browser.
  const { sound } = await import('../../engine/sound/sound')
  if (page?.destroyed) return
  sound.stopEffects()
  sound.play(path, { page })
}
