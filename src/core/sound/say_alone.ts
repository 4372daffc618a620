/** Stops whatever is being said, and says something else. */
export async function sayAlone(path: string) {
  // Loaded late, so that whoever uses this can be tested without a browser.
  const { sound } = await import('../../engine/sound/sound')
  sound.stopEffects()
  sound.play(path)
}
