/*
 * Builds one HTML page, as a string, that shows the art files whose paths contain the filter.
 * Paths are grouped by folder, and item picks the markup for each by its extension. The page's own
 * script and the player's text are joined in one module script, which finds its elements by the
 * markup that item writes, so the two must change together.
 */
import { readFileSync } from 'node:fs'
import { allPaths, soundOf } from './index.ts'

/**
 * Read once when the module loads, so a running process keeps serving the text it began with.
 */
const player = readFileSync(new URL('./player.js', import.meta.url), 'utf8')

/** A page for people: every picture, figure and sound that has a recipe or a place in the client's sources. */
export function artSheet(filter = ''): string {
  const paths = allPaths().filter((path) => path.includes(filter))
  const folders = new Map<string, string[]>()
  for (const path of paths) {
    const folder = path.slice(0, path.lastIndexOf('/'))
    // A Map keeps the order in which folders are first met, so the sections follow the order of
    // the paths.
    folders.set(folder, [...(folders.get(folder) ?? []), path])
  }
  const sections = [...folders].map(
    ([folder, own]) =>
      `<h2><a href="?filter=${folder}/">${folder}</a></h2><section>${own.map(item).join('')}</section>`,
  )
  return `<!doctype html><meta charset="utf-8"><title>Art</title><style>${style}</style>
<form><input name="filter" value="${filter.replace(/["&<]/g, '')}" placeholder="part of a path"> ${paths.length} files</form>
${sections.join('\n')}<script type="module">${script}${player}</script>`
}

function item(path: string): string {
  const name = path.slice(path.lastIndexOf('/') + 1)
  if (/\.(png|jpg)$/.test(path))
    return `<figure><img loading="lazy" src="/${path}"><figcaption>${name}</figcaption></figure>`
  if (path.endsWith('.sk'))
    return `<figure class="sk"><div data-sk="/${path}"></div><figcaption>${name}</figcaption></figure>`
  if (/\.(wav|mp3)$/.test(path))
    return `<figure><button data-sound="/${path}">▶ ${name}</button><figcaption>${soundOf(path).words ?? ''}</figcaption></figure>`
  return `<figure><a href="/${path}">${name}</a></figure>`
}

const style = `
body { font: 14px sans-serif; margin: 24px; background: #cfeaf6; color: #36515b }
h2 { font-size: 16px } a { color: inherit }
section { display: flex; flex-wrap: wrap; gap: 16px; align-items: end }
figure { margin: 0 } figcaption { font-size: 12px; color: #5b7580 }
img { max-width: 300px; max-height: 240px; display: block }
.sk > div { position: relative; width: 320px; height: 300px; overflow: hidden; background: #eaf6ff; border-radius: 16px }
.sk i, .sk b { position: absolute; left: 0; top: 0; transform-origin: 0 0 }
.sk select { position: absolute; left: 8px; top: 8px }`

/**
 * The caption is reached through nextSibling, so item must leave no space between img and
 * figcaption. An image that is already complete fires no further load event, so its size is told
 * at once; lazy ones tell theirs when they arrive.
 */
const script = `
for (const image of document.images) {
  const tell = () => { image.nextSibling.textContent += ' ' + image.naturalWidth + '×' + image.naturalHeight }
  image.complete ? tell() : image.addEventListener('load', tell)
}
for (const button of document.querySelectorAll('[data-sound]')) button.onclick = () => new Audio(button.dataset.sound).play()
`
