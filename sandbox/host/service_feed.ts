import type { Asked } from '../service/world'
import { element } from './dom'
import { Feed } from './feed'

/** Lists what the client asked its servers for; paths that no feature answers yet stand out. */
export function serviceFeed() {
  const reset = element('button', { textContent: 'Reset', title: 'Back to the family that everybody starts with' })
  const feed = new Feed('Asked of the servers', 'No request yet', reset)
  let last = 0
  reset.onclick = async () => {
    await fetch('/sandbox/reset', { method: 'POST' })
    feed.clear()
  }

  async function update() {
    const asked: Asked[] = await (await fetch(`/sandbox/requests?after=${last}`)).json()
    for (const { number, server, path, known, code, body, headers } of asked) {
      // A slow look overlaps with the next one.
      if (number <= last) continue
      feed.add(path, { body, headers }, known ? `${server} ${code ?? ''}` : `${server}, unknown`, !known)
      last = number
    }
  }
  // The dev server may be starting again; the next look finds it.
  setInterval(() => update().catch(() => {}), 1000)
  return feed.view
}
